namespace Halvo.Server;

/// <summary>A copy of a saved game of which something was lost.</summary>
/// <param name="File">Its name in the data folder.</param>
/// <param name="GoesOn">The rest was taken over; else a new game was begun.</param>
/// <param name="Detail">For the player: what is missing, or why the game could not be taken over; null when nobody knows.</param>
public sealed record KeptGame(string File, bool GoesOn, string? Detail = null);
