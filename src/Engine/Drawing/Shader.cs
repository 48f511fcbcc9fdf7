using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>A way of drawing, found by name. Materials carry its values.</summary>
public sealed class Shader
{
    static readonly Dictionary<string, Shader> known = [];

    readonly Dictionary<string, Vector4> values;

    static Shader()
    {
        foreach (var shader in ShaderTable.All) known.Add(shader.Name, shader);
    }

    internal Shader(string name, string fragment, params (string Name, Vector4 Value)[] values)
    {
        Name = name;
        Fragment = fragment;
        this.values = new Dictionary<string, Vector4>(values.Length);
        foreach (var (key, value) in values) this.values.Add(key, value);
    }

    public string Name { get; }

    /// <summary>The statements that turn <c>texel</c> and <c>tint</c>, both premultiplied, into <c>result</c>.</summary>
    internal string Fragment { get; }

    internal IReadOnlyDictionary<string, Vector4> Values => values;

    /// <summary>Null for an unknown name.</summary>
    public static Shader? Find(string name) => known.GetValueOrDefault(name);

    /// <summary>Whether materials with this shader have a colour, number, vector or texture of that name.</summary>
    public bool Has(string property) => property == Material.MainTextureName || values.ContainsKey(property);

    public override string ToString() => Name;
}
