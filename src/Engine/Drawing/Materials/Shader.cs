using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>A way of drawing, found by name. Materials carry its values.</summary>
public sealed class Shader
{
    readonly Dictionary<string, Vector4> values = [];
    Material? material;

    internal Shader(string name, string fragment, params (string Name, Vector4 Value)[] values)
    {
        (Name, Fragment) = (name, fragment);
        foreach (var (key, value) in values) this.values.Add(key, value);
    }

    public string Name { get; }

    /// <summary>
    /// Statements that change <c>result</c>, which starts as the texel times the tint. All of it is premultiplied; values are not:
    /// <c>full(color)</c> makes them so.
    /// </summary>
    internal string Fragment { get; }

    internal IReadOnlyDictionary<string, Vector4> Values => values;

    internal string[] Keywords { get; init; } = [];

    /// <summary>With its start values it draws like the default one.</summary>
    internal bool IsPlain { get; init; }

    /// <summary>Replaces what is there instead of covering it.</summary>
    internal bool Replaces { get; init; }

    /// <summary>The material that everybody gets who asks the assets for one of this name. Copy it before changing it.</summary>
    public Material Material => material is { Gone: false } known ? known : material = new Material(this) { HideFlags = HideFlags.NotUnloaded };

    /// <summary>Null for an unknown name.</summary>
    public static Shader? Find(string name) => ShaderTable.Find(name);

    /// <summary>Whether materials with this shader have a colour, number, vector or texture of that name.</summary>
    public bool Has(string property) => property == Material.MainTextureName || values.ContainsKey(property);

    public override string ToString() => Name;
}
