using System;
using System.Collections.Generic;
using System.IO;
using System.Threading.Tasks;

namespace Engine;

/// <summary>One transfer of a bundle to the disk, shared by all who ask for the same version. It ends when the last of them has lost interest.</summary>
sealed class BundleFetch
{
    public const string Draft = ".part";

    static readonly Dictionary<string, BundleFetch> running = [];

    readonly string target;
    readonly uint checksum;
    readonly List<BundleDownload> followers = [];

    BundleFetch(string address, string target, uint checksum, IReadOnlyDictionary<string, string>? headers)
    {
        this.target = target;
        this.checksum = checksum;
        Transfer = new WebTransfer(address, null, headers);
        Task.Run(Work);
    }

    public WebTransfer Transfer { get; }

    /// <summary>Fetches the bundle to the target; whoever follows is told on the main thread.</summary>
    public static BundleFetch Follow(BundleDownload follower, string address, string target, uint checksum, IReadOnlyDictionary<string, string>? headers)
    {
        if (!running.TryGetValue(target, out var fetch)) fetch = running[target] = new BundleFetch(address, target, checksum, headers);
        fetch.followers.Add(follower);
        return fetch;
    }

    public static void Reset() => running.Clear();

    public void Leave(BundleDownload follower)
    {
        if (!followers.Remove(follower) || followers.Count > 0) return;
        Forget();
        Transfer.Dispose();
    }

    async Task Work()
    {
        var draft = $"{target}.{Guid.NewGuid():N}{Draft}";
        string? error;
        IOException? storage = null;
        var damaged = false;
        try
        {
            await using (var file = new FileStream(draft, new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, BufferSize = 0 }))
                await Transfer.Run(file).ConfigureAwait(false);
            (error, storage) = (Transfer.Error, Transfer.StorageError);
            if (error == null)
            {
                Check(draft);
                File.Move(draft, target, overwrite: true);
            }
        }
        catch (Exception failure)
        {
            // Whatever else a damaged index may cause: nobody waits for ever.
            (error, damaged) = (failure.Message, failure is not (IOException or UnauthorizedAccessException));
            if (!damaged) storage = failure as IOException ?? new IOException(failure.Message, failure);
        }
        BundleCache.Delete(draft);
        MainThread.Post(() => End(error, storage, damaged));
    }

    void Check(string file)
    {
        if (checksum != 0 && DataChecksum.Of(File.ReadAllBytes(file)) != checksum) throw new InvalidDataException("The bundle does not match its checksum.");
        using var pack = PackFile.Open(file);
        foreach (var entry in pack.Pages) pack.ReadBlob(entry);
        foreach (var entry in pack.Entries) pack.ReadBlob(entry);
    }

    void End(string? error, IOException? storage, bool damaged)
    {
        Forget();
        foreach (var follower in followers.ToArray()) follower.End(error, storage, damaged);
    }

    void Forget()
    {
        if (running.GetValueOrDefault(target) == this) running.Remove(target);
    }
}
