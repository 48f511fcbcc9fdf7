/*
 * Checks how the older asset library takes addresses apart, builds them again and hands out
 * managers that share their loads. The content folder with one packed text is written when the
 * class is first used, and every test starts its host on it without graphics. The address tests
 * touch only AssetUri; the manager test goes on to load the packed text, first asynchronously and
 * then directly.
 */
using System;
using System.Collections.Generic;
using System.IO;
using Ardun.Assets.Legacy;
using Engine;
using Xunit;
using AssetSource = Ardun.Assets.Legacy.AssetSource;

namespace Halvo.Tests.Assets;

public class EarlierLibraryTests() : HostTest(new HostOptions { Graphics = false, Content = Folder })
{
    // Static, so that it is filled before the first constructor passes it to the host, and written
    // once however many tests run.
    static readonly string Folder = Write();

    static string Write()
    {
        var folder = Directory.CreateTempSubdirectory("earlier-").FullName;
        // All tests share the folder, so it can go only when the process ends, not after a single
        // test.
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        using var writer = new PackWriter(Path.Combine(folder, "builtin.pack"));
        writer.Add("Texts/greeting.txt", PackKind.Text, PackBlob.Plain("やあ"u8.ToArray()));
        writer.Finish();
        return folder;
    }

    // The fragment after # carries asset and version, while an unknown key such as x=1 changes
    // nothing. A bundle address becomes https for the download and keeps its port, and an unknown
    // scheme yields empty parts and version 0 instead of an exception.
    [Theory]
    [InlineData("resources:///ui/icon#x=1", AssetSource.ResourcesFolder, "icon", "ui/icon", "", 0)]
    [InlineData("assetbundles://host:81/a/b.ab#asset=icon&version=3", AssetSource.AssetBundle, "icon", "", "https://host:81/a/b.ab", 3)]
    [InlineData("ftp://host/a", AssetSource.Other, "", "", "", 0)]
    public void Addresses_are_taken_apart(string address, AssetSource source, string name, string path, string download, int version)
    {
        var uri = new AssetUri(address);
        Assert.Equal((source, name, path, download, version), (uri.AssetSource, uri.AssetName, uri.ResourcesFolderLoadingPath, uri.DownloadUri, uri.Version));
    }

    [Fact]
    public void An_address_of_a_bundle_reads_back_what_it_was_made_of()
    {
        var uri = AssetUri.FromAssetBundle("https://host/a.ab", "顔 1", 3);
        Assert.Equal(("https://host/a.ab", "顔 1", 3), (uri.DownloadUri, uri.AssetName, uri.Version));
        Assert.Throws<NotImplementedException>(() => AssetUri.FromAssetBundle("ftp://host/a"));
    }

    [Fact]
    public void Managers_have_names_and_share_running_loads()
    {
        var manager = AssetManager.Create("screens", isCacheEnabled: true);
        Assert.Same(manager, AssetManager.GetManagerWithName("screens"));
        Assert.Same(AssetManager.Default, AssetManager.GetManagerWithName(""));
        Assert.Throws<ArgumentException>(() => AssetManager.Create("screens"));
        Assert.Throws<KeyNotFoundException>(() => AssetManager.GetManagerWithName("nobody"));

        // The address leaves out the .txt under which the text was packed. The second request must
        // come before the wait, because it is to meet the load while that may still be running.
        var uri = AssetUri.FromResourcesFolder("Texts/greeting");
        var load = manager.LoadAsync<TextAsset>(uri);
        Assert.Same(load, manager.LoadAsync<TextAsset>(uri));
        Wait(() => load.IsCompleted);
        Assert.Equal("やあ", load.Result.Text);
        Assert.Same(load.Result, manager.Load<TextAsset>(uri));
        Assert.Throws<ArgumentException>(() => manager.Load<string>(uri));
    }
}
