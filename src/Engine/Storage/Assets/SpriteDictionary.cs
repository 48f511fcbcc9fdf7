using System.Collections.Generic;

namespace Engine;

/// <summary>The pictures of a sheet or folder by name.</summary>
public sealed class SpriteDictionary : EngineObject
{
    readonly Dictionary<string, Sprite> sprites = [];

    public SpriteDictionary(string name, IEnumerable<Sprite> sprites)
    {
        Name = name;
        foreach (var sprite in sprites) this.sprites.TryAdd(sprite.Name, sprite);
    }

    public IReadOnlyDictionary<string, Sprite> Sprites => sprites;

    public Sprite? Find(string name) => sprites.GetValueOrDefault(name);
}
