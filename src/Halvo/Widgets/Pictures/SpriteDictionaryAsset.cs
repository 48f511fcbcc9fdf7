using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Pictures by name. Each name belongs to the picture at its place; what has no partner is left out.</summary>
public sealed class SpriteDictionaryAsset
{
    [Layout] Sprite[] sprites = [];
    [Layout] string[] names = [];

    Dictionary<string, Sprite>? dictionary;

    /// <summary>Null for an unknown name. The first of two equal names counts.</summary>
    public Sprite? this[string name] => (dictionary ??= MakeDictionary()).GetValueOrDefault(name);

    public static SpriteDictionaryAsset Of(string[] names, Sprite[] sprites) => new() { names = names, sprites = sprites };

    Dictionary<string, Sprite> MakeDictionary()
    {
        Debug.Assert(sprites.Length == names.Length, $"{names.Length} names for {sprites.Length} sprites.");
        var made = new Dictionary<string, Sprite>(StringComparer.Ordinal);
        for (var i = 0; i < Math.Min(sprites.Length, names.Length); i++) made.TryAdd(names[i], sprites[i]);
        return made;
    }
}
