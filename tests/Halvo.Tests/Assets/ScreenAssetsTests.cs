/*
 * Opens and destroys one screen 200 times to see that every picture, bundle and table entry is
 * released. PictureScreen reports itself open only after two sprites have arrived, then starts
 * further loads that nobody waits for, so that closing can overtake them. The sprites it saw are
 * kept in a static list, which lets the test examine them after their screens are gone.
 */
using System;
using System.Collections.Generic;
using Ardun.Assets;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Tests.App;
using Xunit;

namespace Halvo.Tests.Assets;

/// <summary>Shows pictures of two bundles, one on an object of its own and one that only the screen's session holds, and leaves while others still load.</summary>
public sealed class PictureScreen : SceneRoot
{
    public static List<Sprite> Seen { get; } = [];

    public override void InitAsync(Action onComplete)
    {
        var frame = new SceneObject("Frame", Object);
        var missing = 2;
        // Either load may finish first; the second arrival brings the count from 2 to 0 and lets
        // the base class finish opening.
        void Arrive(Sprite sprite)
        {
            Seen.Add(sprite);
            if (--missing == 0) base.InitAsync(onComplete);
        }
        RowPictures.Find(AssetBundleDatabase.ItemIconKey, "coin", frame, ct)!.ContinueWith(load => Arrive(load.Result.AssetObject));
        // No object is given to own this picture, so its handle is disposed by hand, after the
        // sprite has been noted.
        RowPictures.Load("tips", "tips_1", null, ct).ContinueWith(load =>
        {
            Arrive(load.Result.AssetObject);
            load.Result.Dispose();
        });
    }

    public override void StartScene()
    {
        base.StartScene();
        foreach (var name in new[] { "stone", "sword", "coin" }) RowPictures.Find(AssetBundleDatabase.ItemIconKey, name, Object, ct);
    }
}

public class ScreenAssetsTests : BundleTest
{
    protected override void Fill()
    {
        Bundles.Add("icon_item__all", 8, "coin.png", "stone.png", "sword.png");
        Bundles.Add("tips", 8, "tips_1.png");
    }

    [Fact]
    public void Opening_and_closing_screens_leaves_nothing_behind()
    {
        GameLayouts.Open();
        BareScreens.Use();
        BaseScene.Start();
        var scenes = Managers.Get<SceneManager>();
        for (var i = 0; i < 200; i++)
        {
            var isOpen = false;
            scenes.AddScene<PictureScreen>(() => isOpen = true);
            Wait(() => isOpen);
            // Rounds 0, 3, 6 and so on get three more frames before closing, the others none, so
            // the late loads are interrupted at different stages.
            if (i % 3 == 0) Frames(3);
            scenes.DestroyScene<PictureScreen>();
            Frames(1);
        }
        Frames(5);
        // Two sprites in each of 200 rounds make 400; the loads of StartScene are not counted.
        Assert.Equal(400, PictureScreen.Seen.Count);
        Assert.All(PictureScreen.Seen, sprite => Assert.True(sprite.IsGone() && sprite.Texture.IsGone()));
        Assert.Equal((0, 0, 0L), (GlobalAssetTable.Count, Bundle.All.Count, GlobalAssetTable.totalAssetSize));
    }
}
