using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>A shader with values. Whoever shares a material shows its changes in the same frame.</summary>
public sealed class Material : EngineObject
{
    internal const string MainTextureName = "_MainTex";

    static readonly Dictionary<string, Material> named = [];

    readonly Dictionary<string, Vector4> values = [];
    readonly HashSet<string> keywords = [];
    Shader shader;
    Texture? texture;
    Vector2 textureOffset;
    Vector2 textureScale = Vector2.One;

    int examined = -1;
    int fingerprint;
    bool isPlain;

    public Material(Shader shader)
    {
        this.shader = shader;
        Name = shader.Name;
    }

    public Material(string shader) : this(Shader.Find(shader) ?? throw new ArgumentException($"There is no shader \"{shader}\"."))
    {
    }

    public Material(Material source) : this(source.shader)
    {
        Name = source.Name;
        foreach (var (name, value) in source.values) values[name] = value;
        foreach (var keyword in source.keywords) keywords.Add(keyword);
        (texture, textureOffset, textureScale) = (source.texture, source.textureOffset, source.textureScale);
    }

    /// <summary>The one that all layouts share that name its shader; null for an unknown shader.</summary>
    internal static Material? Named(string shader)
    {
        if (named.TryGetValue(shader, out var known) && !known.Gone) return known;
        if (Shader.Find(shader) is not { } found) return null;
        return named[shader] = new Material(found) { HideFlags = HideFlags.NotUnloaded };
    }

    /// <summary>Values stay when the shader is exchanged.</summary>
    public Shader Shader
    {
        get => shader;
        set
        {
            if (shader == value) return;
            shader = value;
            Version++;
        }
    }

    public Color Color
    {
        get => GetColor("_Color");
        set => SetColor("_Color", value);
    }

    /// <summary>Taken instead of the picture of what is drawn; null if none was set or it has gone.</summary>
    public Texture? MainTexture
    {
        get => texture.OrNull();
        set
        {
            texture = value;
            Version++;
        }
    }

    public Vector2 TextureOffset
    {
        get => textureOffset;
        set
        {
            if (textureOffset == value) return;
            textureOffset = value;
            Version++;
        }
    }

    public Vector2 TextureScale
    {
        get => textureScale;
        set
        {
            if (textureScale == value) return;
            textureScale = value;
            Version++;
        }
    }

    internal bool MovesTexture => textureOffset != Vector2.Zero || textureScale != Vector2.One;

    /// <summary>Grows with every change.</summary>
    internal int Version { get; private set; }

    /// <summary>Whether the shader knows a colour, number, vector or texture of this name.</summary>
    public bool Has(string name) => shader.Has(name);

    public Vector4 GetVector(string name) =>
        values.TryGetValue(name, out var value) || shader.Values.TryGetValue(name, out value) ? value : default;

    public void SetVector(string name, Vector4 value)
    {
        if (values.TryGetValue(name, out var present) && present == value) return;
        values[name] = value;
        Version++;
        StencilState.IsUsed |= name == StencilState.Comparison && value.X != StencilState.Off.Compare || name == StencilState.Operation && value.X != 0;
    }

    public Color GetColor(string name) => GetVector(name);

    public void SetColor(string name, Color value) => SetVector(name, value);

    public float GetFloat(string name) => GetVector(name).X;

    public void SetFloat(string name, float value) => SetVector(name, new Vector4(value, 0, 0, 0));

    public bool HasKeyword(string keyword) => keywords.Contains(keyword);

    public void SetKeyword(string keyword, bool on)
    {
        if (on ? keywords.Add(keyword) : keywords.Remove(keyword)) Version++;
    }

    /// <summary>Whether it draws like the default one.</summary>
    internal static bool IsDefault(Material? material)
    {
        if (material == null) return true;
        material.Examine();
        return material.isPlain;
    }

    /// <summary>Whether both draw alike, whatever picture they bring: then what they show may be drawn together. Null is the default one.</summary>
    internal static bool AreAlike(Material? one, Material? other)
    {
        if (ReferenceEquals(one, other)) return true;
        if (one is { Gone: true } || other is { Gone: true }) return false;
        one?.Examine();
        other?.Examine();
        if (one is not { isPlain: false } || other is not { isPlain: false }) return one is not { isPlain: false } && other is not { isPlain: false };
        return one.fingerprint == other.fingerprint
            && one.shader == other.shader
            && (one.textureOffset, one.textureScale) == (other.textureOffset, other.textureScale)
            && one.HasValuesOf(other) && other.HasValuesOf(one)
            && one.keywords.SetEquals(other.keywords);
    }

    /// <summary>Finds out after a change whether it differs from the default material, and a number that is the same for all that are alike.</summary>
    void Examine()
    {
        if (examined == Version) return;
        examined = Version;
        fingerprint = 0;
        isPlain = shader.IsPlain && textureOffset == Vector2.Zero && textureScale == Vector2.One && keywords.Count == 0;
        foreach (var (name, value) in values)
        {
            if (value == shader.Values.GetValueOrDefault(name)) continue;
            isPlain = false;
            fingerprint ^= HashCode.Combine(name, value);
        }
    }

    bool HasValuesOf(Material other)
    {
        foreach (var (name, value) in other.values)
            if (GetVector(name) != value) return false;
        return true;
    }
}
