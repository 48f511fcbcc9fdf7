namespace Halvo.Server;

/// <summary>A copy of a saved game in which something could not be read.</summary>
/// <param name="File">Its name in the data folder.</param>
/// <param name="GoesOn">The rest was taken over; else a new game was begun.</param>
public sealed record KeptGame(string File, bool GoesOn);
