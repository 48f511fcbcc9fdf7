/*
 * Keeps one entry per texture, counting the recorded sprites that show it, and a running byte
 * total that GlobalAssetTable holds against its size limit. Add and Remove must come in pairs,
 * with the sprite still holding the same texture; assets other than sprites pass through both
 * without effect.
 */
using System.Collections.Generic;
using Engine;

namespace Ardun.Assets;

/// <summary>Adds up the memory of the textures behind recorded sprites. Several sprites of one texture count once.</summary>
sealed class AssetBank
{
    readonly Dictionary<int, Entry> entries = [];

    readonly record struct Entry(int Size, int ReferenceCount);

    public long TotalSize { get; private set; }

    public void Add(EngineObject? asset)
    {
        if (asset is not Sprite sprite) return;
        var id = sprite.Texture.InstanceId;
        if (entries.TryGetValue(id, out var entry))
        {
            entries[id] = entry with { ReferenceCount = entry.ReferenceCount + 1 };
            return;
        }
        // Four bytes a pixel: 512 by 256 counts as 524288.
        entries[id] = new Entry(sprite.Texture.Width * sprite.Texture.Height * 4, 1);
        TotalSize += entries[id].Size;
    }

    public void Remove(EngineObject? asset)
    {
        if (asset is not Sprite sprite || !entries.TryGetValue(sprite.Texture.InstanceId, out var entry)) return;
        if (entry.ReferenceCount > 1)
        {
            entries[sprite.Texture.InstanceId] = entry with { ReferenceCount = entry.ReferenceCount - 1 };
            return;
        }
        TotalSize -= entry.Size;
        entries.Remove(sprite.Texture.InstanceId);
    }
}
