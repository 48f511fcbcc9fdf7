namespace Halvo.Server;

/// <summary>What the disk has done to a document.</summary>
enum Damage
{
    /// <summary>It is what it was again.</summary>
    None,
    /// <summary>Something in it is different, but it can be read.</summary>
    Changed,
    Lost,
}
