/*
 * Checks the download of bundles and their cache on disk against a small local server. The server
 * sends the headers and the first 100 bytes, then waits until a test completes go, which lets a
 * test look at a download halfway or let it run through. Downloads move on while the host steps.
 * The cache keeps a file under its name and key, and the tests look into its folder to see what
 * stayed.
 */
using System;
using System.IO;
using System.Threading.Tasks;
using Xunit;

namespace Engine.Tests.Storage;

public class BundleDownloadTests : HostTest
{
    static readonly byte[] file = File.ReadAllBytes(Path.Combine(AssetTests.Write(), "faces.ab"));
    static readonly Hash128 key = Hash128.Parse("0123456789abcdef0123456789ABCDEF");

    readonly TaskCompletionSource go = new();
    readonly TinyServer server;
    /// <summary>
    /// Read when a request is served, so a test can swap it beforehand; it must keep the length of
    /// file, which the header announces.
    /// </summary>
    byte[] body = file;

    public BundleDownloadTests() => server = new(async (_, stream) =>
    {
        await TinyServer.Send(stream, $"HTTP/1.1 200 OK\r\nContent-Length: {file.Length}\r\n\r\n");
        await stream.WriteAsync(body.AsMemory(0, 100));
        await go.Task;
        await stream.WriteAsync(body.AsMemory(100));
    });

    string Address => $"http://127.0.0.1:{server.Port}/static/faces.ab";

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Two_requests_share_one_download_even_if_the_first_gives_up()
    {
        var first = new BundleDownload(Address, key);
        var second = new BundleDownload(Address, key);
        Assert.True(Host.StepUntil(() => second.Received == 100));
        Assert.Equal(100f / file.Length, second.Progress);
        // The one that gives up ends with an error at once, while the transfer goes on for the
        // second.
        first.Dispose();
        Assert.True(first.Done && first.Error != null);
        go.SetResult();
        Assert.True(Host.StepUntil(() => second.Done));
        Assert.Null(second.Error);
        Assert.NotNull(second.Bundle!.Load<Sprite>("stone"));

        Assert.True(BundleCache.Contains("faces.ab", key));
        Assert.False(BundleCache.Contains("faces.ab", new Hash128(7)));
        // The file is in the cache by now, so the request is done without stepping and the server
        // still counts one.
        Assert.True(new BundleDownload(Address, key, open: false).Done);
        Assert.Equal(1, server.Requests);
        Assert.True(BundleCache.Clear());
        Assert.False(BundleCache.Contains("faces.ab", key));
    }

    /// <summary>
    /// The first case flips a bit and gives 0 as checksum; the second sends an intact file with a
    /// checksum that does not match it.
    /// </summary>
    [Theory]
    [InlineData(true, 0u)]
    [InlineData(false, 1234u)]
    public void A_damaged_file_is_refused_and_not_kept(bool damaged, uint checksum)
    {
        if (damaged)
        {
            body = (byte[])file.Clone();
            // One bit changes and the length stays, so the damage shows in the content alone.
            body[60] ^= 1;
        }
        go.SetResult();
        var download = new BundleDownload(Address, key, checksum);
        Assert.True(Host.StepUntil(() => download.Done));
        Assert.NotNull(download.Error);
        Assert.Null(download.Bundle);
        Assert.Empty(Directory.GetFiles(BundleCache.Folder));
    }

    [Fact]
    public void Without_a_key_nothing_is_kept()
    {
        go.SetResult();
        var download = new BundleDownload(Address);
        Assert.True(Host.StepUntil(() => download.Done));
        Assert.NotNull(download.Bundle!.Load<Sprite>("coin"));
        Assert.Empty(Directory.GetFiles(BundleCache.Folder));
    }

    [Fact]
    public void Long_unused_bundles_go_at_the_start()
    {
        string used = BundleCache.PathOf("used", key), old = BundleCache.PathOf("old", key);
        foreach (var path in new[] { used, old }) File.WriteAllBytes(path, file);
        // The age is judged by the time of the last write, so a year back makes this one old while
        // the other is fresh.
        File.SetLastWriteTimeUtc(old, DateTime.UtcNow.AddYears(-1));
        Assert.True(Host.StepUntil(() => BundleCache.Ready));
        Assert.True(BundleCache.Contains("used", key));
        Assert.False(BundleCache.Contains("old", key));
    }

    [Fact]
    public async Task A_full_disk_is_told_apart()
    {
        if (!OperatingSystem.IsLinux()) return;
        go.SetResult();
        using var transfer = new WebTransfer(Address, null, null);
        // Linux answers a write to /dev/full as if the disk had no space. Buffer size 0 turns off
        // the stream's own buffer, so the failure comes with the write and not later, at a flush.
        await using var full = new FileStream("/dev/full", FileMode.Open, FileAccess.Write, FileShare.ReadWrite, 0);
        await transfer.Run(full);
        Assert.NotNull(transfer.Error);
        Assert.NotNull(transfer.StorageError);
    }
}
