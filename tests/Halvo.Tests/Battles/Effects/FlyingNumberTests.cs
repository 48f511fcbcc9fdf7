using System.Collections.Generic;
using System.Linq;
using Engine;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>Numbers over fighters: when each begins, and that a battle never waits for one in vain.</summary>
public sealed class FlyingNumberTests : HostTest
{
    static readonly BattleAdditionNumberIdetifier attack = new(7, 3);

    readonly UiRect fighter;
    readonly BattleFlyingObjectController plate;

    public FlyingNumberTests()
    {
        GameLayouts.Open();
        BaseScene.Start();
        fighter = new SceneObject("Fighter", new SceneObject("Canvas").Add<Canvas>().Object).Rect;
        plate = SceneObject.Instantiate<BattleFlyingObjectController>(Layouts.Get("Battle/BattleFlyingObjectController")!, fighter.Object);
    }

    static IEnumerable<string> Flying => World.FindAll<BattleFlyingObjectBase>().Where(one => one.isPlaying).Select(one => one.GetType().Name).Order();

    [Fact]
    public void TheyFollowEachOther()
    {
        plate.PlayFlyingText("毒", 0, 0.5f, true, 2 / 30f);
        plate.PlayFlyingNumber(12, false, true, waitPrevious: true);
        plate.PlayFlyingCount(2, -50, 0.5f, true, 2 / 30f);
        Frames(7);
        Assert.Equal([nameof(BattleFlyingText)], Flying);
        Frames(4);
        Assert.Equal([nameof(BattleFlyingNumber), nameof(BattleFlyingText)], Flying);
        Frames(9);
        Assert.Contains(nameof(BattleFlyingCounter), Flying);
        Wait(() => !plate.IsPlaying(), 3);
        Assert.Empty(Flying);
    }

    [Fact]
    public void NoneFliesBehindTheClock()
    {
        var screen = plate.Object.GetAbove<Canvas>()!.Root.Rect;
        foreach (var (height, goal) in ((float, float)[])[(70, 93), (300, 270)])
        {
            fighter.Position = screen.ToWorld(new(0, screen.Area.Top - height, 0));
            plate.PlayFlyingNumber(271, isCritical: false, isDamage: true, waitPrevious: false);
            Frames(3);
            var number = World.FindAll<BattleFlyingNumber>().Single(static one => one.isPlaying);
            Assert.Equal(goal, screen.Area.Top - screen.ToLocal(number.Rect.Position).Y, 1f);
            Wait(() => !plate.IsPlaying(), 3);
        }
    }

    [Fact]
    public void HitsAreAddedUp()
    {
        for (var hit = 0; hit < 4; hit++)
        {
            // The fourth was not announced.
            plate.PlayFlyingAdditionNumber(attack, 100, false, false, damageCount: 3);
            Frames(12);
        }
        var sum = World.FindAll<BattleFlyingAdditionNumber>().Single();
        Assert.Equal(300, sum.Object.GetAllBelow<HalvoDigitController>(inactive: false).Max(number => number.number));
        plate.PlayFlyingAdditionNumber(attack with { battleCharacterId = 4 }, 5, false, false, 1);
        Assert.Equal(2, Flying.Count());
        Wait(() => !plate.IsPlaying(), 3);
    }

    [Fact]
    public void HitsThatNeverComeAreNotWaitedFor()
    {
        plate.PlayFlyingAdditionNumber(attack, 100, false, false, damageCount: 3);
        Frames(120);
        Assert.True(plate.IsPlaying());
        Wait(() => !plate.IsPlaying(), 5);
    }

    /// <summary>Whoever is taken off the board takes nothing with him that others wait for.</summary>
    [Fact]
    public void NothingFliesOverAnHiddenPlate()
    {
        plate.PlayFlyingText("毒", 0, 0.5f, true, 0.1f);
        plate.PlayFlyingNumber(12, false, true, waitPrevious: true);
        plate.PlayFlyingAdditionNumber(attack, 100, false, false, 2);
        Frames(3);
        plate.Object.Active = false;
        Assert.False(plate.IsPlaying());
        plate.PlayFlyingNumber(12, false, true, waitPrevious: false);
        Assert.False(plate.IsPlaying());
        plate.Object.Active = true;
        plate.PlayFlyingAdditionNumber(attack, 100, false, false, 1);
        Assert.Single(Flying);
        Wait(() => !plate.IsPlaying(), 3);
    }
}
