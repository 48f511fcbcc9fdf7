namespace Halvo;

/// <summary>The tabs of the communication window.</summary>
public enum SNSType
{
    FactionCommandChat = 0,
    FactionExecutiveChat = 1,
    FactionChat = 2,
    TeamChat = 3,
    Nebb = 4,
    Mail = 5,
    News = 6,
}
