namespace Engine;

/// <summary>What one camera draws in this frame, in order.</summary>
public sealed class DrawList
{
    /// <summary>Whose picture this is; null for what lies above all cameras.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>Adds a piece on top of what is there. It must stay as it is until the camera has drawn.</summary>
    public void Add(DrawPiece piece)
    {
    }
}
