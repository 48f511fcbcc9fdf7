using System;
using System.Collections.Concurrent;
using System.IO;
using System.Linq;
using Engine;

namespace Halvo.ContentBuilder;

/// <summary>
/// What earlier builds made, by the fingerprint of what it was made from. One file holds everything;
/// what a whole build did not ask for is dropped when it ends.
/// </summary>
public sealed class BuildCache : IDisposable
{
    readonly string path;
    readonly ConcurrentDictionary<string, PackBlob> made = new();
    readonly ConcurrentDictionary<string, PackEntry> kept = new();
    PackFile? earlier;

    public BuildCache(string path)
    {
        this.path = path;
        try
        {
            earlier = File.Exists(path) ? PackFile.Open(path) : null;
        }
        catch (InvalidDataException)
        {
            // An interrupted machine may leave a damaged file; the build only takes longer then.
        }
    }

    public bool Has(string key)
    {
        if (made.ContainsKey(key) || kept.ContainsKey(key))
            return true;
        return earlier?.Find(key) is { } entry && (kept.TryAdd(key, entry) || true);
    }

    /// <summary>Makes the contents unless an earlier build did, and returns the key to read them with.</summary>
    public string Make(string key, Func<PackBlob> make)
    {
        if (!Has(key))
            made[key] = make();
        return key;
    }

    public PackBlob Blob(string key) =>
        made.TryGetValue(key, out var blob) ? blob : earlier!.ReadBlob(kept[key]);

    public byte[] Read(string key) => Blob(key).Unpack();

    /// <param name="isWhole">Every step has run: what none of them asked for is dropped. Else it stays for the next build.</param>
    public void Save(bool isWhole = true)
    {
        if (!isWhole && earlier != null)
            foreach (var entry in earlier.Entries)
                kept.TryAdd(entry.Path, entry);
        if (made.IsEmpty && earlier != null && kept.Count == earlier.Entries.Count)
            return;
        using (var writer = new PackWriter(path))
        {
            foreach (var key in kept.Keys.Concat(made.Keys).Order(StringComparer.Ordinal))
                writer.Add(key, PackKind.Data, Blob(key));
            // Windows replaces no file that is open.
            earlier?.Dispose();
            writer.Finish();
        }
        earlier = PackFile.Open(path);
        foreach (var entry in earlier.Entries)
            kept[entry.Path] = entry;
        made.Clear();
    }

    public void Dispose() => earlier?.Dispose();
}
