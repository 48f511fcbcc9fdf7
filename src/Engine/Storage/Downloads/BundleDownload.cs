using System;
using System.Collections.Generic;
using System.IO;

namespace Engine;

/// <summary>
/// Gets a bundle from the cache or from its address. With a key it is kept under that version; without one it is fetched each time.
/// </summary>
public sealed class BundleDownload : Request, IDisposable
{
    readonly string name;
    readonly string target;
    readonly bool open;
    readonly bool keep;
    BundleFetch? fetch;

    /// <param name="open">Load the bundle; otherwise only see to it that it is in the cache.</param>
    /// <param name="checksum">CRC-32C of the whole file, or 0.</param>
    public BundleDownload(string address, Hash128 key = default, uint checksum = 0, IReadOnlyDictionary<string, string>? headers = null, bool open = true)
    {
        this.open = open;
        Address = address;
        keep = key.IsValid;
        name = Uri.TryCreate(address, UriKind.Absolute, out var uri) ? Uri.UnescapeDataString(uri.Segments.Length > 0 ? uri.Segments[^1] : "") : "";
        target = keep ? BundleCache.PathOf(name, key) : Path.Combine(BundleCache.Folder, $"{Guid.NewGuid():N}{BundleFetch.Draft}");
        if (keep && BundleCache.Contains(name, key) && OpenFile())
        {
            BundleCache.MarkAsUsed(name, key);
            Complete();
        }
        else fetch = BundleFetch.Follow(this, address, target, checksum, headers);
    }

    public string Address { get; }

    public Bundle? Bundle { get; private set; }

    /// <summary>Null after a success.</summary>
    public string? Error { get; private set; }

    /// <summary>Set beside <see cref="Error"/> when the disk is the reason.</summary>
    public IOException? StorageError { get; private set; }

    /// <summary>Set beside <see cref="Error"/> when everything has arrived but is no sound bundle.</summary>
    public bool IsDamaged { get; private set; }

    public new float Progress => Done ? base.Progress : fetch?.Transfer.Progress ?? 0;

    public long Received => fetch?.Transfer.Received ?? 0;

    /// <summary>Breaks the transfer off unless others wait for the same bundle. A loaded bundle stays.</summary>
    public void Dispose()
    {
        if (Done) return;
        fetch?.Leave(this);
        Error = "The request was released.";
        Complete();
    }

    internal void End(string? error, IOException? storage, bool damaged)
    {
        if (Done) return;
        (Error, StorageError, IsDamaged) = (error, storage, damaged);
        if (error == null && !OpenFile()) Error = "The bundle cannot be opened.";
        Complete();
    }

    bool OpenFile()
    {
        try
        {
            if (open) Bundle = Bundle.Open(target, Path.GetFileNameWithoutExtension(name));
            return true;
        }
        catch (Exception error)
        {
            Log.Warning(error.Message);
            BundleCache.Delete(target);
            return false;
        }
        finally
        {
            // An open file stays readable after its name has gone.
            if (!keep) BundleCache.Delete(target);
        }
    }
}
