using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Pictures in a fixed order: digits, or the frames of a drawn effect.</summary>
public sealed class SpriteArrayAsset
{
    [Layout("sprites")] Sprite[]? pictures;

    public IReadOnlyList<Sprite> sprites => pictures ?? [];

    public int count => sprites.Count;

    public Sprite? this[int index]
    {
        get
        {
            if (index >= 0 && index < count) return sprites[index];
            Debug.Assert(false, $"There is no sprite {index} among {count}.");
            return null;
        }
    }

    public static SpriteArrayAsset Of(params Sprite[] sprites) => new() { pictures = sprites };
}
