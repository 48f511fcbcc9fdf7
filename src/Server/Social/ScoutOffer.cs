namespace Halvo.Server;

/// <summary>Belongs to the player who is invited.</summary>
sealed class ScoutOffer
{
    public int TeamId { get; set; }
    public long From { get; set; }
    public bool IsRefused { get; set; }
}
