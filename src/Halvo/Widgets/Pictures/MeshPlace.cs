using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>What the pictures that build their own shape have in common.</summary>
static class MeshPlace
{
    /// <summary>The middle of a rectangle, seen from its pivot.</summary>
    public static Vector2 CenterOffset(this UiRect rect) => (new Vector2(0.5f) - rect.Pivot) * rect.SizeDelta;

    /// <summary>Each side that is 0 is taken from the texture.</summary>
    public static Vector2 OrSizeOf(this Vector2 size, Texture? texture) =>
        new(size.X == 0 ? texture?.Width ?? 1 : size.X, size.Y == 0 ? texture?.Height ?? 1 : size.Y);
}
