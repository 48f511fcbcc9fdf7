namespace Engine;

/// <summary>How the game's server can be reached.</summary>
public enum Reachability
{
    None,
    Mobile,
    LocalNetwork,
}
