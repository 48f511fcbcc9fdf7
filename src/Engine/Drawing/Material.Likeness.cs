using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

public sealed partial class Material
{
    int examined = -1;
    int fingerprint;
    bool isPlain;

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
