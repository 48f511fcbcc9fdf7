namespace Halvo.Server;

/// <summary>Belongs to the one who is asked.</summary>
sealed class FriendRequest
{
    public long From { get; set; }
}
