using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>Finds the pictures of all portraits that are shown, for tools.</summary>
public static class CharacterSpriteFinder
{
    static readonly string[] parts = ["eye_close", "eye_open", "mouth_close", "mouth_open"];

    public static IEnumerable<Sprite> EnumerateCharacterSprites() => World.FindAll<Image>().Select(image => image.Sprite)
        .Concat(World.FindAll<ShavedImage>().Select(image => image.sprite))
        .OfType<Sprite>().Where(sprite => IsPart(sprite.Name))
        .Concat(World.FindAll<UIMeshPolygon>().Select(polygon => polygon.MainTexture).OfType<Texture>().Where(texture => IsPart(texture.Name))
            .Select(texture => new Sprite(texture, new Area(0, 0, texture.Width, texture.Height), System.Numerics.Vector2.Zero)));

    public static IEnumerator CoPostAllCharacterSprites()
    {
        yield break;
    }

    static bool IsPart(string name) => name == "base" || Array.Exists(parts, part => name.EndsWith(part, StringComparison.Ordinal));
}
