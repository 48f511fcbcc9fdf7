namespace Engine;

/// <summary>Room between the edges of a group and its children.</summary>
public readonly record struct Padding(int Left, int Top, int Right, int Bottom)
{
    public int Across => Left + Right;

    public int Down => Top + Bottom;
}
