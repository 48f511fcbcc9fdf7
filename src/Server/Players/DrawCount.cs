namespace Halvo.Server;

/// <summary>How often a player has drawn from a gacha.</summary>
sealed class DrawCount
{
    public int Single { get; set; }
    public int Multiple { get; set; }
}
