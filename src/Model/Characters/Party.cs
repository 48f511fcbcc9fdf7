namespace Halvo.Models.Data;

/// <summary>Who fights for a player: characters of different jobs, each with a deck of cards.</summary>
public static class Party
{
    public const int Characters = 3;
    public const int Jobs = 3;
    public const int Cards = 8;
}
