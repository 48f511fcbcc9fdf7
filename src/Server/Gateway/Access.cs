namespace Halvo.Server;

/// <summary>What a request must show before it is heard.</summary>
enum Access
{
    Session,
    Challenge,
    Open,
}
