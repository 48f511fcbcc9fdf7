using System.Collections.Generic;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Keeps the pictures of those who talked last, for all portraits.</summary>
public sealed class CharacterImageDataManager
{
    /// <summary>The last used first.</summary>
    readonly LinkedList<(int NpcId, CharacterImageData Data)> map = [];

    static CharacterImageDataManager() => EngineHost.Reset += () => Current = new CharacterImageDataManager();

    public static CharacterImageDataManager Current { get; private set; } = new();

    public int capacity { get; set; } = 6;

    public CharacterImageData? GetData(int npcId)
    {
        for (var node = map.First; node != null; node = node.Next)
        {
            if (node.Value.NpcId != npcId) continue;
            map.Remove(node);
            map.AddFirst(node);
            return node.Value.Data;
        }
        return null;
    }

    /// <summary>What falls out is not released: portraits may still show it.</summary>
    public void Add(int npcId, CharacterImageData data)
    {
        if (capacity < 1) return;
        while (map.Count >= capacity) map.RemoveLast();
        map.AddFirst((npcId, data));
    }

    /// <summary>Releases all pictures, also those that are shown.</summary>
    public void Clear()
    {
        foreach (var (_, data) in map) data.Dispose();
        map.Clear();
    }

    public Operation<CharacterImageData> LoadAsync(NpcData npcData, CancellationToken? token = null)
    {
        if (GetData(npcData.id) is { } known) return Operation<CharacterImageData>.Complete(known);
        var data = new CharacterImageData(npcData);
        return data.LoadAsync(token).Select(_ => data).OnCompleted(load =>
        {
            if (load.Success)
            {
                // Somebody else may have asked for the same person meanwhile.
                if (GetData(npcData.id) == null) Add(npcData.id, data);
                return;
            }
            data.Dispose();
            if (!load.IsCanceled) Debug.LogErrorFormat("characterImageData npcId:{0} failed.", npcData.id);
        });
    }
}
