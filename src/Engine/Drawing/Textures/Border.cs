namespace Engine;

/// <summary>Edges that keep their size when a picture is stretched, in pixels.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top);
