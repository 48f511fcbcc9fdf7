/*
 * Drives the banner strip with a finger and with time alone. The constructor fills the BannerData
 * table and then makes the strip from its layout, so every test starts on page 0 of three. The
 * tests read the page from index and, for touches, watch Buttons.isSuspend, which must be true
 * during a drag and false once the drag is over.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Data;
using Halvo.Models.Data;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Home;

/// <summary>Three banners under a finger.</summary>
public sealed class BannerTests : WidgetTest
{
    readonly MypageEventBannerController banners;

    public BannerTests()
    {
        // Three of the five records become pages: 4 is for iOS and 5 belongs to the gacha.
        UniqueDataExtensions.CreateTable(Enumerable.Range(1, 5).Select(id => new BannerData
        {
            id = id,
            sortOrder = -id,
            assetbundleName = "",
            link = "",
            locationType = id == 5 ? Banner.LocationType.Gacha : Banner.LocationType.Mypage,
            platformNumber = id == 4 ? Models.Data.Platform.Number.Ios : Models.Data.Platform.Number.All,
            startAt = DateTime.MinValue,
            endAt = DateTime.MaxValue.AddDays(-2),
        }).ToList());
        banners = Make<MypageEventBannerController>("Home/Banners");
        Frames(2);
    }

    /// <summary>A quarter of the next banner, or a twelfth of the way back, must have been pulled.</summary>
    [Theory]
    [InlineData(120, 0)]
    [InlineData(124, 1)]
    [InlineData(-39, 0)]
    [InlineData(-43, 2)]
    [InlineData(-900, 2)]
    public void DragTurnsThePageOnlyIfItGoesFarEnough(int way, int expected)
    {
        Down(banners.Object);
        Move(banners.Object, x: way / 2f);
        Assert.True(Buttons.isSuspend);
        Move(banners.Object, x: way);
        Up(banners.Object, x: way);
        Frames(2);
        Assert.Equal((expected, false), (banners.index, Buttons.isSuspend));
    }

    [Fact]
    public void StripThatIsHiddenUnderTheFingerLeavesTheGameItsTaps()
    {
        // The finger is never lifted, so hiding the strip must by itself end the suspension.
        Down(banners.Object);
        Move(banners.Object, x: 60);
        banners.Object.Active = false;
        Frames(1);
        Assert.False(Buttons.isSuspend);
    }

    [Fact]
    public void PagesTurnByThemselvesAndBeginAgain()
    {
        var seen = new List<int> { banners.index };
        // 570 frames hold exactly three turns, the last one from page 2 back to 0.
        for (var i = 0; i < 30 * 19; i++)
        {
            Frames(1);
            if (banners.index != seen[^1]) seen.Add(banners.index);
        }
        Assert.Equal([0, 1, 2, 0], seen);
    }
}
