namespace Halvo.Server;

/// <summary>What a computer player is about to write: a post, or a mail when there is no channel.</summary>
sealed class BotAnswer
{
    public EntryKind? Chat { get; set; }
    public int Channel { get; set; }
    public int FactionId { get; set; }
    public long From { get; set; }
}
