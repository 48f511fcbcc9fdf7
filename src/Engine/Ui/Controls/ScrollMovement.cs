namespace Engine;

public enum ScrollMovement
{
    /// <summary>Can be pulled past its edges and springs back.</summary>
    Elastic,

    /// <summary>Stops at its edges.</summary>
    Clamped,

    Unrestricted,
}
