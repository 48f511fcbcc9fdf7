using System.Numerics;

namespace Engine;

/// <summary>The shaders by name, with the start values of their materials.</summary>
static class ShaderTable
{
    static readonly Vector4 white = Vector4.One;

    public static readonly Shader[] All =
    [
        new("UI/Default", "", ("_Color", white)),
        new("Sprites/Default", "", ("_Color", white)),
    ];
}
