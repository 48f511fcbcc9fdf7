/*
 * Runs the whole start download against the local server, through its popups and its complete
 * button, in good and bad conditions. Begin starts the download and answers the question, Expect
 * brings it to its end and checks the result, and IsThere looks into the bundle cache. The server
 * is told to be slow or to hold back bundles by name, and the clock of the host is stepped by hand
 * to let waiting times pass.
 */
using System;
using System.IO;
using System.Linq;
using Ardun;
using Engine;
using Xunit;

namespace Halvo.Tests.Assets;

/// <summary>The download at the start with the real boot and the real server, as the title screen runs it.</summary>
public class DownloadTests : BundleTest
{
    static readonly string[] Names = ["npc__a", "npc__b", "npc__c", "skill__a", "skill__b", "tips", "stamp", "symbol__a"];

    readonly BootManager boot = new();
    readonly AssetBundleDownloadManager view;

    public DownloadTests()
    {
        GameLayouts.Open();
        BaseScene.Start().InitWithParam(boot);
        Config.SetDefaultUri(Server.Address);
        ApplicationManager.SetDeviceSessionData();
        view = SceneObject.Instantiate<AssetBundleDownloadManager>(Layouts.Get("Assets/AssetBundleDownloadManager")!, new SceneObject("Stage").Add<Canvas>().Object);
        view.SetDisplay(false);
    }

    static HalvoAssetBundleProvider Provider => HalvoAssetManager.instance.provider!;

    static string CacheFolder => Path.Combine(Files.Cache, "bundles");

    protected override void Fill()
    {
        foreach (var name in Names) Bundles.Add(name, 200, "picture.png");
    }

    /// <summary>
    /// Asks for the version in the rows, so a bundle cached under another version does not count.
    /// </summary>
    bool IsThere(string name) => BundleCache.Contains(name + ".ab", Hash128.Parse(Bundles.Rows.First(row => row.name == name).version));

    Operation<AssetBundleDownloadManager.DownloadResult> Begin()
    {
        var download = view.BeginDownload(boot, null);
        Answer("更新データをダウンロードします");
        return download;
    }

    /// <summary>Waits for a popup with this text and answers it.</summary>
    void Answer(string text, bool ok = true)
    {
        GeneralPopup? popup = null;
        // Passes over popups that are already closing, and part of a line is enough to match.
        Wait(() => (popup = World.FindAll<GeneralPopup>().FirstOrDefault(open => !open.isClosing && open.Object.GetAllBelow<Text>().Any(line => line.Value.Contains(text)))) != null);
        if (ok) popup!.OnClickOkButton();
        else popup!.OnClickCancelButton();
        // Waits until it is gone, so that the next Answer cannot meet the same popup.
        Wait(() => popup.IsGone());
    }

    void Expect(Operation<AssetBundleDownloadManager.DownloadResult> download, bool success)
    {
        if (success)
        {
            // A successful download ends only when the button is tapped; a failed one completes by
            // itself.
            Wait(() => World.FindObject("CompleteButton")?.Get<ButtonBase>() is { isInteractable: true });
            Assert.False(download.IsCompleted);
            view.OnClickComplete();
        }
        Wait(() => download.IsCompleted);
        Assert.Equal(success, download.Result.isSuccess);
        // The screen may sleep again, whether the download succeeded or not.
        Assert.False(ApplicationManager.Instance.isNeverSleep);
    }

    [Fact]
    public void Everything_comes_four_at_a_time_and_only_once()
    {
        // Slows the server down so that unfinished files stay long enough to be counted.
        Server.Developer.Content(speed: 400_000);
        var download = Begin();
        var most = 0;
        Wait(() =>
        {
            // Each running download has a .part file. The highest number seen counts, since a
            // single look could miss the moment when all four run.
            most = Math.Max(most, Directory.GetFiles(CacheFolder, "*.part").Length);
            return Names.All(IsThere);
        });
        Assert.Equal(4, most);
        Expect(download, success: true);
        Assert.Equal(Bundles.Rows.Sum(row => row.size), Provider.totalDownloadedBytes);

        view.SetDisplay(false);
        // With everything cached no question comes, so Begin, which waits for one, cannot be used
        // here.
        var again = view.BeginDownload(boot, () => Assert.Fail("nothing is missing"));
        Wait(() => again.IsCompleted);
        Assert.True(again.Result.isSuccess);
    }

    /// <summary>The server runs on this machine: the question costs no time.</summary>
    [Fact]
    public void What_is_near_is_there_before_the_question_is_answered()
    {
        var download = view.BeginDownload(boot, null);
        // The bundles are complete while the popup is still open.
        Wait(() => Names.All(IsThere));
        Answer("更新データをダウンロードします");
        Expect(download, success: true);
    }

    [Fact]
    public void A_download_that_was_stopped_goes_on_with_the_rest()
    {
        // Holds back skill__a and skill__b; the other six of the eight arrive.
        Server.Developer.Content(stalled: "skill__");
        var download = Begin();
        Wait(() => Names.Count(IsThere) == Names.Length - 2);
        // Moves the clock of the host on instead of really waiting, until the stalled download
        // raises the network message.
        for (var i = 0; i < 32; i++) Host.Step(1);
        Answer("ネットワークが切断しているか", ok: false);
        Expect(download, success: false);
        Assert.False(IsThere("skill__a"));

        Server.Developer.Content();
        // Counts from zero, so that the sum below shows only what the second run fetched: the two
        // missing bundles and not all eight.
        Provider.ResetTotalDownloadedBytes();
        Expect(Begin(), success: true);
        Assert.True(Names.All(IsThere));
        Assert.Equal(2 * Bundles.Rows[0].size, Provider.totalDownloadedBytes, tolerance: 200);
    }

    [Fact]
    public void An_error_that_leads_back_to_the_title_ends_the_download()
    {
        Server.Developer.Content(stalled: "skill__");
        var download = Begin();
        Wait(() => Names.Any(IsThere));
        // Ends the download from outside; no popup needs an answer here.
        view.Stop();
        Expect(download, success: false);
        Server.Developer.Content();
        Expect(Begin(), success: true);
    }

    [Fact]
    public void A_bundle_that_stands_still_is_asked_for_again()
    {
        Server.Developer.Content(stalled: "skill__b");
        var download = Begin();
        Wait(() => Names.Count(IsThere) == Names.Length - 1);
        // The server sends again, but the old request still hangs; only when time passes is the
        // bundle asked for anew, without a message to the player.
        Server.Developer.Content();
        for (var i = 0; i < 32; i++) Host.Step(1);
        Expect(download, success: true);
        Assert.True(IsThere("skill__b"));
    }

    [Fact]
    public void A_damaged_bundle_is_never_kept_and_ends_in_a_message()
    {
        Bundles.Damage("npc__b");
        var download = Begin();
        Answer("追加データのダウンロードに失敗しました");
        Expect(download, success: false);
        Assert.False(IsThere("npc__b"));
        // The second call for the same bundle lifts the damage, and the next download succeeds.
        Bundles.Damage("npc__b");
        Expect(Begin(), success: true);
    }

    [Fact]
    public void A_disk_that_takes_nothing_ends_in_its_own_message()
    {
        var download = view.BeginDownload(boot, null);
        // Downloading begins before the question is answered, so Remove has to cope with workers
        // that still write into the folder.
        Wait(() => World.Find<GeneralPopup>() != null);
        Remove(CacheFolder);
        // A file under the name of the folder makes every write below it fail. The folder must be
        // gone first, as both cannot have the same name.
        File.WriteAllText(CacheFolder, "in the way");
        Answer("更新データをダウンロードします");
        Answer("端末の空き容量が不足している可能性があります");
        Expect(download, success: false);
    }
}
