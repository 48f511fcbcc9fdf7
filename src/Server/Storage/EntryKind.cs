namespace Halvo.Server;

/// <summary>Things that come and go one by one, with an owner each.</summary>
enum EntryKind
{
    Gift = 1,
    Mail = 2,
    /// <summary>Chat posts and commands belong to a faction or team.</summary>
    FactionChat = 3,
    ExecutiveChat = 4,
    TeamChat = 5,
    Command = 6,
    /// <summary>Requests belong to who received them.</summary>
    FriendRequest = 7,
    JoinRequest = 8,
    Scout = 9,
    Wish = 10,
    /// <summary>An answer of a computer player that is still to come.</summary>
    Answer = 11,
}
