/*
 * Drives the tips carousel with pictures from a downloaded bundle and checks its wrap-around, its
 * buttons and the picture in the centre. Open builds the screen, fills the table of tips and
 * returns only when a picture is showing, so the tests can start scrolling at once.
 */
using System.Linq;
using Ardun;
using Ardun.Data;
using Engine;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Assets;

/// <summary>The carousel with pictures that do not come with the program.</summary>
public class TipsTests : BundleTest
{
    protected override void Fill() => Bundles.Add("tips", 8, "tips_1.png", "tips_2.png", "tips_3.png");

    AssetBundleDownloadTipsController Open(int count)
    {
        GameLayouts.Open();
        BaseScene.Start();
        // The ids go in backwards, 3, 2, 1, so a carousel that merely began with the first row
        // would show tips_3 and fail.
        UniqueDataExtensions.CreateTable(Enumerable.Range(1, count).Reverse().Select(id => new TaleMasterData { id = id, assetbundleName = $"tips_{id}" }).ToList());
        var stage = new SceneObject("Stage").Add<Canvas>().Object;
        var tips = SceneObject.Instantiate<AssetBundleDownloadTipsController>(Layouts.Get("Assets/AssetBundleDownloadTipsController")!, stage);
        var ready = ScriptRunner.Run(tips.CoInitialize(isFirst: true));
        Wait(() => ready.IsCompleted);
        // A routine that failed counts as completed too, so its exception is checked before the
        // wait for the picture.
        Assert.Null(ready.Exception);
        Wait(() => tips.Object.GetAllBelow<AssetBundleDownloadTipsItem>().Last().image.Sprite != null);
        return tips;
    }

    /// <summary>
    /// The last item in the hierarchy is taken for the one in the centre.
    /// </summary>
    static string Centre(AssetBundleDownloadTipsController tips) => tips.Object.GetAllBelow<AssetBundleDownloadTipsItem>().Last().image.Sprite!.Name;

    static ButtonBase? Button(string name) => World.FindAll<ButtonBase>().Find(button => button.Name == name);

    /// <summary>
    /// With three tips the index goes from 0 back to 2, then forward to 0 and 1. The button stays
    /// locked while the row moves and is free again ten frames later. Index 1 is tips_2, as the
    /// index counts from zero.
    /// </summary>
    [Fact]
    public void The_row_turns_round_at_both_ends()
    {
        var tips = Open(3);
        Assert.Equal("tips_1", Centre(tips));
        tips.ScrollPrev();
        Assert.Equal(2, tips.index);
        tips.ScrollNext();
        tips.ScrollNext();
        Assert.Equal(1, tips.index);
        Assert.False(Button("NextButton")!.isInteractable);
        Frames(10);
        Assert.True(Button("NextButton")!.isInteractable);
        tips.SetPosition();
        Frames(10);
        Assert.Equal("tips_2", Centre(tips));
    }

    [Fact]
    public void A_single_picture_needs_no_buttons()
    {
        Assert.Equal("tips_1", Centre(Open(1)));
        Assert.Null(Button("NextButton"));
    }
}
