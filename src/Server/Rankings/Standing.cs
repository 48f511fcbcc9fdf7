namespace Halvo.Server;

/// <summary>A place in a ranking.</summary>
sealed record Standing(long Id, int Score, int Place);
