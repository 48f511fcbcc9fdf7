/*
 * Checks who keeps a loaded asset alive: handles, loading sessions and joined loads each hold a
 * share, and asset and bundle go when the last share is given back. Requests run against bundles
 * from the local server, and Result waits until an operation is complete. The counts come from
 * process-wide tables, GlobalAssetTable and Bundle.All, so a handle left open in a test would
 * spoil them.
 */
using System;
using System.Linq;
using System.Runtime.CompilerServices;
using Ardun;
using Ardun.Assets;
using Engine;
using Xunit;

namespace Halvo.Tests.Assets;

public class AssetManagerTests : BundleTest
{
    protected override void Fill()
    {
        // Two pictures share the file name coin, one of them in a folder, so loading all pictures
        // must give three.
        Bundles.Add("icon_item__all", 16, "coin.png", "stone.png", "Deep/coin.png");
        Bundles.Add("npc__heroes", 16, "npc_3_talk/base.png", "npc_3_talk/happy_eye_open.png");
    }

    /// <summary>
    /// Goes through the database of short names, so the address carries the registered path; ByName
    /// below puts the bundle and the bare name together itself.
    /// </summary>
    static Uri Item(string name) => HalvoAssetBundleManifest.Instance.GetUriByKey("item_icon", name, out var uri) ? uri! : throw new ArgumentException(name);

    static Uri ByName(string name) => HalvoAssetBundleManifest.Instance.GenerateAssetBundleUri("icon_item__all", name);

    T Result<T>(Operation<T> operation)
    {
        Wait(() => operation.IsCompleted);
        return operation.Result;
    }

    [Fact]
    public void Assets_of_one_bundle_share_its_download_and_close_it_with_the_last()
    {
        // All three loads begin before the first is waited for; otherwise they could not share a
        // running download.
        var (coin, again, stone) = (Manager.LoadAssetAsync<Sprite>(Item("coin")), Manager.LoadAssetAsync<Sprite>(Item("coin")), Manager.LoadAssetAsync<Sprite>(Item("stone")));
        var sprite = Result(coin).AssetObject;
        Assert.Same(sprite, Result(again).AssetObject);
        Assert.NotSame(sprite, Result(stone).AssetObject);
        // Three requests, but the bytes of one bundle.
        Assert.Equal(Bundles.Rows[0].size, Manager.provider!.totalDownloadedBytes);
        Assert.Equal((1, 1), (AssetManager.LoadedAssetBundlesCount, Bundle.All.Count));

        coin.Result.Dispose();
        // The second Dispose of the same handle must not take the share that the other handle
        // still has; the check that the sprite is not gone would show it.
        coin.Result.Dispose();
        Assert.Throws<ObjectDisposedException>(() => coin.Result.AssetObject);
        Assert.False(sprite.IsGone());
        again.Result.Dispose();
        Assert.True(sprite.IsGone());
        // Both coin handles are closed, but stone still needs the bundle.
        Assert.Single(Bundle.All);
        stone.Result.Dispose();
        Assert.Equal((0, 0), (AssetManager.LoadedAssetBundlesCount, Bundle.All.Count));
    }

    [Fact]
    public void A_session_holds_what_is_loaded_while_it_is_open()
    {
        var (first, second) = (Manager.StartLoadingSession(), Manager.StartLoadingSession());
        var coin = Result(Manager.LoadAssetAsync<Sprite>(Item("coin")));
        var sprite = coin.AssetObject;
        // From here only the sessions hold the sprite. Both were open when it was loaded, so
        // closing the first is not enough.
        coin.Dispose();
        first.Close();
        Assert.False(sprite.IsGone());
        second.Close();
        Assert.True(sprite.IsGone());
        Assert.Equal(0, GlobalAssetTable.Count);
    }

    /// <summary>The same picture answers to its name and to its whole path.</summary>
    [Fact]
    public void A_picture_asked_for_in_two_ways_goes_with_the_last_of_them()
    {
        var (byPath, byName) = (Result(Manager.LoadAssetAsync<Sprite>(Item("stone"))), Result(Manager.LoadAssetAsync<Sprite>(ByName("stone"))));
        Assert.Same(byPath.AssetObject, byName.AssetObject);
        // If the two addresses were counted as separate assets, this would destroy the picture
        // that the other handle still shows.
        byPath.Dispose();
        Assert.False(byName.AssetObject.IsGone());
        byName.Dispose();
        Assert.Empty(Bundle.All);
    }

    /// <summary>
    /// The number of frames decides how far the load of all pictures has come when the coin is
    /// given back.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Whoever_loads_all_pictures_gets_also_the_one_that_is_given_back_meanwhile(int frames)
    {
        var coin = Result(Manager.LoadAssetAsync<Sprite>(Item("coin")));
        var all = Manager.LoadAllAssetsAsync<Sprite>(HalvoAssetBundleManifest.Instance.GetAssetBundleUri("icon_item__all.ab"));
        Frames(frames);
        coin.Dispose();
        Assert.Equal([false, false, false], Result(all).Select(static asset => asset.AssetObject.IsGone()));
    }

    [Fact]
    public void Whoever_joined_a_load_gets_the_asset_although_the_first_one_leaves()
    {
        var leaving = new CancellationToken();
        var first = Manager.LoadAssetAsync<Sprite>(Item("coin"), leaving);
        var second = Manager.LoadAssetAsync<Sprite>(Item("coin"));
        // Cancels before the load is waited for, while both requests hang on the same work.
        leaving.Cancel();
        var coin = Result(second);
        Assert.True(first.IsCanceled);
        Assert.False(coin.AssetObject.IsGone());
        coin.Dispose();
        // Leaves a few frames for the cancelled request to let go before the tables are counted.
        Frames(3);
        Assert.Equal((0, 0), (GlobalAssetTable.Count, Bundle.All.Count));
    }

    [Fact]
    public void Clearing_the_cache_leaves_what_is_seen_and_what_comes_after()
    {
        var old = Result(Manager.LoadAssetAsync<Sprite>(Item("coin")));
        Manager.GetService<IAssetBundleProvider>()!.Cache!.DeleteAll();
        Assert.False(old.AssetObject.IsGone());
        // The entry is gone from the cache although the sprite loaded from it is still in use.
        Assert.False(BundleCache.Contains(Bundles.Rows[0].nameWithSuffix, Hash128.Parse(Bundles.Rows[0].version)));

        var stone = Result(Manager.LoadAssetAsync<Sprite>(Item("stone")));
        old.Dispose();
        Assert.False(stone.AssetObject.IsGone());
        // With the old handle closed only the bundle behind stone may remain.
        Assert.Single(Bundle.All);
    }

    [Fact]
    public void A_forgotten_handle_gives_itself_back()
    {
        Forget();
        // Finalizers run on their own thread, and the frames let the host finish what they give
        // back. The loop ends as soon as the table is empty, or after 20 rounds.
        for (var i = 0; i < 20 && GlobalAssetTable.Count > 0; i++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
            Frames(2);
        }
        Assert.Equal(0, GlobalAssetTable.Count);

        // Must stay a call of its own: inlined, the handle could live on in the frame of the test
        // and would not be collected.
        [MethodImpl(MethodImplOptions.NoInlining)]
        void Forget()
        {
            Assert.False(Result(Manager.LoadAssetAsync<Sprite>(Item("coin"))).AssetObject.IsGone());
            Assert.Equal(1, GlobalAssetTable.Count);
        }
    }

    [Fact]
    public void What_does_not_exist_is_no_error_but_what_cannot_be_fetched_is()
    {
        // A missing name in a known bundle gives null, and a type the bundle does not hold gives
        // an empty array. An address without an asset name yields a single asset, here coin.
        Assert.Null(Result(Manager.LoadAssetAsync<Sprite>(ByName("nobody"))));
        Assert.Empty(Result(Manager.LoadAllAssetsAsync<TextAsset>("icon_item__all.ab")));
        Assert.Equal(2, Result(Manager.LoadAllAssetsAsync<Sprite>("npc__heroes.ab")).Length);
        Assert.Equal("coin", Result(Manager.LoadAssetAsync<Sprite>("icon_item__all.ab")).AssetObject.Name);
        var missing = Manager.LoadAssetAsync<Sprite>("unknown.ab", "coin");
        Wait(() => missing.IsCompleted);
        Assert.Contains("unknown.ab reason:404", missing.Exception!.Message);
        // Here the call itself throws, while the load above ends as an operation with an
        // exception.
        Assert.Throws<ArgumentException>(() => Manager.CacheAssetBundleAsync("unknown.ab"));
    }

    [Theory]
    [InlineData("resources:", "Resource path cannot be empty.")]
    [InlineData("resources:///Sound/", "Resource path cannot be a folder, try use LoadAllAssetsAsync instead.")]
    [InlineData("http://127.0.0.1/", "AssetBundle name cannot be empty.")]
    [InlineData("ftp://127.0.0.1/a.ab", "Uri scheme not supported: ftp")]
    public void Wrong_addresses_are_refused_at_once(string address, string message) =>
        Assert.Equal(message, Assert.Throws<ArgumentException>(() => Manager.LoadAssetAsync<Sprite>(new Uri(address))).Message);

    [Fact]
    public void Requests_can_be_sent_elsewhere_and_are_reported()
    {
        var loaded = "";
        // The handler changes the request before it is carried out, so asking for coin brings
        // stone.
        Manager.AssetsLoading += (_, request) => request.Uri = Item("stone");
        Manager.AssetsLoaded += (_, result) => loaded = string.Join(",", result.Assets.Select(asset => asset!.AssetObject!.Name));
        Assert.Equal("stone", Result(Manager.LoadAssetAsync<Sprite>(Item("coin"))).AssetObject.Name);
        Assert.Equal("stone", loaded);
        // The first handler is still attached; the cancelled operation is complete on return and
        // needs no waiting.
        Manager.AssetsLoading += (_, request) => request.Cancel = true;
        Assert.True(Manager.LoadAssetAsync<Sprite>(Item("coin")).IsCanceled);
    }
}
