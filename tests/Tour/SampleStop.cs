namespace Tour;

/// <summary>A stop without the game: a sample layout of the tour's own on the bare engine.</summary>
public abstract class SampleStop : Stop;
