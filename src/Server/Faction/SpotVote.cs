namespace Halvo.Server;

/// <summary>A player's wish to fight for a spot on the day after.</summary>
sealed class SpotVote
{
    public int PhaseId { get; set; }
    public int FactionId { get; set; }
    public long UserId { get; set; }
    public int SpotId { get; set; }
}
