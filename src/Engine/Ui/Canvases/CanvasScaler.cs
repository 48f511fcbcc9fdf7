using System.Numerics;

namespace Engine;

/// <summary>The size that the canvas beside it is designed for. The real one is at least as large.</summary>
[PageElement]
public class CanvasScaler : Component, IUiComponent
{
    public static readonly Vector2 Default = new(1136, 640);

    [Layout]
    public Vector2 ReferenceSize { get; set; } = Default;
}
