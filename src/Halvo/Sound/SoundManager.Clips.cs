using System.Collections.Generic;
using System.Linq;
using Ardun;

namespace Halvo;

public sealed partial class SoundManager
{
    public IEnumerable<ClipState> clipStates => clipManager.clipStates;

    /// <summary>Bytes, roughly.</summary>
    public int usingClipCacheSize => clipManager.usingCacheSize;

    public int clipCacheSize => clipManager.cacheSize;

    /// <summary>Loads a sound so that it is heard at once later. It may be forgotten again when others need the room.</summary>
    public Operation Prefetch(string name) => clipManager.Load(name, primaryAssetSource, false).loadOperation;

    public Operation Prefetch(IEnumerable<string>? names) => names == null ? Operation.Completed : Operation.WaitAll([.. names.Select(Prefetch)]);

    /// <summary>Loads a sound and keeps it until <see cref="UnloadManually(string)"/> was called as often.</summary>
    public Operation LoadManually(string name) => clipManager.Load(name, primaryAssetSource, true).loadOperation;

    public Operation LoadManually(IEnumerable<string> names) => Operation.WaitAll([.. names.Select(LoadManually)]);

    public void UnloadManually(string name) => clipManager.TryUnload(name);

    public void UnloadManually(IEnumerable<string> names)
    {
        foreach (var name in names) UnloadManually(name);
    }

    public void UnloadUnused(bool unloadManual = false) => clipManager.UnloadUnused(unloadManual);

    /// <summary>Seconds; 0 while it is not loaded.</summary>
    public float GetClipLength(string name) => clipManager.GetClipLength(name);

    public bool IsClipLoading(string name) => clipManager.IsLoading(name);

    public bool IsAnyClipLoading(IEnumerable<string> names) => names.Any(IsClipLoading);

    public string DumpClipStates() => clipManager.Dump();
}
