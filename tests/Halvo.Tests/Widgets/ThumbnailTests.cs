using System.Collections.Generic;
using System.Numerics;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Widgets;

public sealed class ThumbnailTests : WidgetTest
{
    static Asset<Sprite> Picture(string name)
    {
        var asset = new AssetName(name, "bundle", null, typeof(Sprite));
        GlobalAssetTable.CreateRecord(asset, new Sprite(new Texture(10, 10, name)));
        return new Asset<Sprite>(asset, false);
    }

    [Fact]
    public void Last_request_is_shown_whichever_picture_comes_first()
    {
        var loads = new List<OperationCompletionSource<Asset<Sprite>>>();
        var shown = new List<string?>();
        var slot = new PictureSlot();
        void Ask() => slot.Load(_ =>
        {
            loads.Add(new OperationCompletionSource<Asset<Sprite>>());
            return loads[^1].Operation;
        }, sprite => shown.Add(sprite?.Name));
        Ask();
        Ask();
        loads[1].SetResult(Picture("second"));
        loads[0].SetResult(Picture("first"));
        Frames(2);
        Assert.Equal(["second"], shown);
        Assert.False(slot.isLoading);

        Ask();
        slot.Cancel();
        loads[2].SetResult(Picture("third"));
        Frames(2);
        Assert.Equal(["second"], shown);
        slot.Load(_ => null, sprite => shown.Add(sprite?.Name));
        Assert.Equal(["second", null], shown);
    }

    /// <summary>Where the balloon stands to a plate 80 high, and the arrow on it.</summary>
    [Theory]
    [InlineData(PassiveEffectThumbnailDetail.ArrowPivot.TopCenter, 0, -124, 0, 0)]
    [InlineData(PassiveEffectThumbnailDetail.ArrowPivot.TopLeft, 101.5f, -124, -101.5f, 0)]
    [InlineData(PassiveEffectThumbnailDetail.ArrowPivot.BottomRight, -101.5f, 124, 101.5f, 0)]
    [InlineData(PassiveEffectThumbnailDetail.ArrowPivot.LeftTop, 218.5f, -17, 0, 17)]
    [InlineData(PassiveEffectThumbnailDetail.ArrowPivot.RightBottom, -218.5f, 17, 0, -17)]
    public void Arrow_points_at_the_thumbnail(PassiveEffectThumbnailDetail.ArrowPivot pivot, float x, float y, float arrowX, float arrowY)
    {
        var plate = Area("Plate", 0, 0, 100, 80);
        var detail = Make<PassiveEffectThumbnailDetail>("Prefabs/Thumbnails/PassiveEffectThumbnailDetail");
        var text = detail.Object.Find("tween/text")!;
        text.Get<SizeFitter>()!.Enabled = false;
        text.Rect.Height = 40;
        detail.Setup(plate.Rect, "", 200, pivot, Vector2.Zero);
        Assert.Equal((new Vector2(x, y), new Vector2(263, 94)), (detail.Rect.AnchoredPosition, detail.Rect.Size));
        foreach (var name in new[] { "up", "down", "left", "right" })
        {
            var arrow = detail.Object.Find("tween/" + name)!;
            if (!arrow.Active) continue;
            // Along its edge; across it the arrow keeps its place.
            if (name is "up" or "down") Assert.Equal(arrowX, arrow.Rect.X);
            else Assert.Equal(arrowY, arrow.Rect.Y);
        }
    }

    /// <summary>The thumbnail lies at an edge of the screen, which reaches to 568 and 320.</summary>
    [Theory]
    [InlineData(PassiveEffectThumbnailDetail.ArrowPivot.BottomCenter, -500, -200, "down")]
    [InlineData(PassiveEffectThumbnailDetail.ArrowPivot.TopCenter, 0, -270, "down")]
    [InlineData(PassiveEffectThumbnailDetail.ArrowPivot.TopCenter, 500, 0, "up")]
    [InlineData(PassiveEffectThumbnailDetail.ArrowPivot.RightCenter, -500, 290, "left")]
    public void Balloon_stays_on_the_screen(PassiveEffectThumbnailDetail.ArrowPivot pivot, float x, float y, string arrow)
    {
        var plate = Area("Plate", x, y, 100, 56);
        var detail = Make<PassiveEffectThumbnailDetail>("Prefabs/Thumbnails/PassiveEffectThumbnailDetail");
        detail.Object.SetParent(plate);
        detail.Setup(plate.Rect, "", 315, pivot, Vector2.Zero);
        var (middle, half) = (plate.Rect.AnchoredPosition + detail.Rect.AnchoredPosition, detail.Rect.Size / 2);
        Assert.InRange(middle.X, half.X - 568, 568 - half.X);
        Assert.InRange(middle.Y, half.Y - 320, 320 - half.Y);
        var shown = detail.Object.Find("tween/" + arrow)!;
        Assert.True(shown.Active);
        Assert.Equal(0, arrow is "up" or "down" ? detail.Rect.X + shown.Rect.X : detail.Rect.Y + shown.Rect.Y, 0.01f);
    }

    [Fact]
    public void Badges_are_as_wide_as_their_numbers()
    {
        var badge = Make<BattleClass>("Prefabs/ClassRank/BattleClass");
        var number = badge.Object.GetBelow<PreferredSizeDigitController>()!;
        var digits = new Sprite[10];
        for (var i = 0; i < 10; i++) digits[i] = new Sprite(new Texture(30, 30));
        number.SetCustomStyle(digits);
        number.Get<RowLayout>()!.Spacing = 0;
        badge.Setup(new UserBattleRankData { classNo = 12 });
        Assert.Equal(125, badge.rectTransform.Width);
        badge.Setup(new UserBattleRankData { classNo = 3 });
        Assert.Equal(95, badge.rectTransform.Width);
    }

    [Fact]
    public void Tint_leaves_the_band_under_the_stars_dark()
    {
        var thumbnail = Make<ItemThumbnail>("Prefabs/Thumbnails/ItemThumbnail");
        Color Of(string name) => thumbnail.Object.Find(name)!.Get<Image>()!.Color;
        var band = Of("Rare");
        thumbnail.color = Color.White;
        Assert.Equal((band, Color.White), (Of("Rare"), Of("Rare/Stars/star1")));
        Assert.NotEqual(band, Color.White);
    }
}
