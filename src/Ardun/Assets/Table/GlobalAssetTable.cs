using System;
using System.Collections.Generic;
using Ardun.Collections;
using Ardun.Threading;
using Engine;

namespace Ardun.Assets;

/// <summary>
/// Every asset that asset managers have loaded, once, with the number of its uses. What nobody uses any more waits in a list, the
/// last released first, and is unloaded as the budget for textures demands.
/// </summary>
public static partial class GlobalAssetTable
{
    static readonly Dictionary<string, AssetInfo> Assets = [];
    static readonly Dictionary<string, LinkedListNode<AssetInfo>> NameToCached = [];
    static readonly LinkedList<AssetInfo> Cached = new();
    static readonly Dictionary<EngineObject, int> RecordsOfObject = new(ReferenceEqualityComparer.Instance);
    static readonly Action<object?> ReleaseAction = name => ReleaseImpl((AssetName)name!);
    static AssetBank bank = new();
    static Dispatcher? dispatcher;

    static GlobalAssetTable()
    {
        ObjectPool<AssetInfo>.Initialize(() => new AssetInfo(), 256);
        EngineHost.Reset += Reset;
    }

    /// <summary>Bytes of textures that may stay loaded; above them, unused assets go.</summary>
    public static int sizeLimit { get; private set; }

    public static long totalAssetSize => bank.TotalSize;

    /// <summary>Assets in use.</summary>
    public static int Count => Assets.Count;

    internal static int Run { get; private set; }

    /// <summary>The calling thread becomes the owner, if there is none.</summary>
    public static void EnsureInitialized() => dispatcher ??= Dispatcher.Current;

    public static void SetSizeLimit(int limit)
    {
        sizeLimit = limit;
        UpdateCache();
    }

    public static bool ContainsRecord(AssetName name) => Find(name) != null;

    public static EngineObject? GetAsset(AssetName name) => Find(name)?.Asset;

    /// <summary>One more use of an asset that is in use. False if it is not.</summary>
    public static bool TryAddRef(AssetName name)
    {
        if (Find(name) is not { } info) return false;
        info.ReferenceCount++;
        return true;
    }

    /// <summary>Records a loaded asset and counts one use. One that was released a moment ago comes back as it was.</summary>
    public static void CreateRecord(AssetName name, EngineObject asset)
    {
        if (NameToCached.Remove(name.fullName, out var node))
        {
            Cached.Remove(node);
            node.Value.ReferenceCount++;
            Assets.Add(name.fullName, node.Value);
            return;
        }
        if (TryAddRef(name)) return;
        var info = ObjectPool<AssetInfo>.Obtain();
        (info.ReferenceCount, info.Name, info.Asset) = (1, name, asset);
        if (!string.IsNullOrEmpty(name.AssetBundleName)) info.Bundle = CountOn(name);
        Assets.Add(name.fullName, info);
        RecordsOfObject[asset] = RecordsOfObject.GetValueOrDefault(asset) + 1;
        bank.Add(asset);
        UpdateCache();
    }

    /// <summary>Gives back one use. May be called from any thread.</summary>
    public static void Release(AssetName name)
    {
        if (dispatcher is not { } owner) return;
        if (owner.CheckAccess()) ReleaseImpl(name);
        else owner.InvokeAsync(ReleaseAction, name);
    }

    static AssetInfo? Find(AssetName name) => name.Run == Run ? Assets.GetValueOrDefault(name.fullName) : null;

    static void ReleaseImpl(AssetName name)
    {
        if (Find(name) is not { } info) return;
        if (--info.ReferenceCount < 1)
        {
            Assets.Remove(name.fullName);
            NameToCached.Add(name.fullName, Cached.AddFirst(info));
        }
        UpdateCache();
    }

    static void UpdateCache()
    {
        for (var node = Cached.Last; node != null && bank.TotalSize > sizeLimit;)
        {
            var previous = node.Previous;
            UnloadAsset(node);
            node = previous;
        }
    }

    static void UnloadAsset(LinkedListNode<AssetInfo> node)
    {
        var info = node.Value;
        Cached.Remove(node);
        NameToCached.Remove(info.Name!.fullName);
        bank.Remove(info.Asset);
        Forget(info.Asset!, isBuiltIn: string.IsNullOrEmpty(info.Name.AssetBundleName));
        if (info.Bundle != null) GiveBack(info.Bundle);
        ObjectPool<AssetInfo>.Return(info);
    }

    /// <summary>The object goes with its last record: one object may have been asked for under several types.</summary>
    static void Forget(EngineObject asset, bool isBuiltIn)
    {
        var others = RecordsOfObject[asset] - 1;
        if (others > 0)
        {
            RecordsOfObject[asset] = others;
            return;
        }
        RecordsOfObject.Remove(asset);
        // Pictures that came with the program may stand in layouts too: they go when nothing refers to them.
        if (!isBuiltIn || asset is not (Sprite or Texture or Template)) Engine.Assets.Unload(asset);
    }

    static void Reset()
    {
        Assets.Clear();
        NameToCached.Clear();
        Cached.Clear();
        RecordsOfObject.Clear();
        AssetBundles.Clear();
        bank = new AssetBank();
        dispatcher = null;
        sizeLimit = 0;
        Run++;
    }
}
