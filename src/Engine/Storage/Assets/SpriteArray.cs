using System.Collections.Generic;

namespace Engine;

/// <summary>The pictures of a sheet or folder, in stored order.</summary>
public sealed class SpriteArray : EngineObject
{
    public SpriteArray(string name, IReadOnlyList<Sprite> sprites)
    {
        Name = name;
        Sprites = sprites;
    }

    public IReadOnlyList<Sprite> Sprites { get; }
}
