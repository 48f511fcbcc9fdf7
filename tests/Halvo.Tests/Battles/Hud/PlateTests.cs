using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Tour.Stops.Battle.Hud;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>What hangs over the fighters.</summary>
public sealed class PlateTests : HudTest
{
    BattleOverAvatarUiManager Plates
    {
        get
        {
            if (field != null) return field;
            field = Make<BattleOverAvatarUiManager>("Battle/Hud/OverAvatars");
            field.Setup(BaseScene.instance!.camera2d, Camera, new SampleMaster(Logic));
            return field;
        }
    }

    /// <summary>The numbers tell it in the same order, and both are true at any time.</summary>
    [Theory]
    [InlineData(100, 30, 50, false, 80, 0)]
    [InlineData(100, 30, 20, false, 100, 10)]
    [InlineData(100, 30, 500, true, 1, 0)]
    [InlineData(100, 0, 500, false, 0, 0)]
    public void TheBarrierTakesBlowsFirst(int hp, int barrier, int damage, bool isEndured, int hpLeft, int barrierLeft)
    {
        var gauge = Make<BattleTopAvatarHpGauge>("Battle/Hud/HpGauge");
        gauge.Setup();
        gauge.OnNewCharacterSet(200, hp, barrier, isAlly: true, dying: false);
        gauge.Damage(damage, isEndured);
        Assert.Equal((hpLeft, barrierLeft), (gauge.hpGoal, gauge.barrierGoal));
        var seen = new List<(int Hp, int Barrier)>();
        for (var i = 0; i < 60; i++)
        {
            seen.Add((Number(gauge, "hp"), Number(gauge, "barrier")));
            Run(gauge, 0.05f);
        }
        Assert.Equal((hp, barrier), seen[0]);
        Assert.Equal((hpLeft, barrierLeft), seen[^1]);
        Assert.All(seen, now => Assert.True(now.Hp == hp || now.Barrier == barrierLeft));
    }

    /// <summary>0 while it is not shown.</summary>
    static int Number(BattleTopAvatarHpGauge gauge, string which) =>
        gauge.Object.GetAllBelow<BattleSimpleNumber>(inactive: false).FirstOrDefault(number => number.Object.Name == which + "Number")?.GetValue() ?? 0;

    [Fact]
    public void TheFartherTheSmaller()
    {
        float Scale(float distance)
        {
            Plates.CalculateTransform(out var scale, out _, Plates.Rect, Camera.Placement.ToWorld(new Vector3(0, 0, distance)), 0, 0, is3d: true);
            return scale;
        }
        Assert.Equal((1, 1, 0.5f), (Scale(9), Scale(18), Scale(36)));
    }

    [Fact]
    public void ThoseInFrontCoverThoseBehind()
    {
        var places = new[] { 2, 0, 1 }.Select(row => new Spot { stageY = row }).ToArray();
        var plates = places.Select((place, i) => Plate(place, Friends[i])).ToArray();
        string Order() => string.Join(' ', plates[0].Object.Parent!.Parent!.GetAllBelow<BattleTopAvatarStatus>().Select(plate => System.Array.IndexOf(plates, plate)));
        Run(Plates, 0.1f);
        Assert.Equal("1 2 0", Order());
        places[1].stageY = 3;
        Run(Plates, 0.1f);
        Assert.Equal("2 0 1", Order());
    }

    /// <summary>In a crowd the hit points stay readable, but at their fighter's waist, and the name has to go.</summary>
    [Fact]
    public void APlateStepsAsideForWhoeverStandsBehind()
    {
        var plate = Plate(new Spot(), Enemies[2]);
        UiRect Gauge() => plate.Object.GetBelow<BattleTopAvatarHpGauge>()!.Rect;
        (float Height, float Width) Seen() => (Gauge().Position.Y, Gauge().WorldScale.X);
        bool HasName() => plate.Object.GetAllBelow<BattleTopAvatarName>(inactive: false).Any();
        Run(Plates, 0.2f);
        var (large, hadName) = (Seen(), HasName());
        plate.SetSmall(true);
        Run(Plates, 0.2f);
        Assert.True(hadName && !HasName());
        Assert.True(Seen().Height < large.Height && Seen().Width < large.Width);
        plate.SetSmall(false);
        Run(Plates, 0.2f);
        Assert.Equal((large, true), (Seen(), HasName()));
    }

    [Fact]
    public void APlateRemembersNobody()
    {
        var place = new Spot();
        var plate = Plate(place, Enemies[2]);
        Assert.NotEmpty(plate.Object.GetAllBelow<BattleTopAvatarBossMark>(inactive: false));
        foreach (var next in new[] { Friends[0], Enemies[0] })
        {
            Plates.Release(place, plate);
            place = new Spot();
            Assert.Same(plate, Plate(place, next));
            Assert.Empty(plate.Object.GetAllBelow<BattleTopAvatarBossMark>(inactive: false));
            Assert.Equal(Logic.IsSelf(next), plate.Object.GetAllBelow<BattleTopAvatarMyName>(inactive: false).Any());
        }
    }

    [Fact]
    public void OneEmoticonForEachFighter()
    {
        var place = new Spot();
        string Seen() => string.Join(' ', World.FindAll<EmoticonAnimation>().Where(one => one.visible).Select(one => one.GetType().Name));
        void Play(EmoticonType.MultiPlayerId id)
        {
            Plates.PlayEmoticon(place, new EmoticonType(id));
            Run(Plates, 0.2f);
        }
        Play(EmoticonType.MultiPlayerId.Chance);
        Play(EmoticonType.MultiPlayerId.Chance);
        Assert.Equal(nameof(EmoticonAnimationChance), Seen());
        Play(EmoticonType.MultiPlayerId.Yabai);
        Assert.Equal(nameof(EmoticonAnimationYabai), Seen());
        place = new Spot();
        Play(EmoticonType.MultiPlayerId.Yabai);
        Assert.Equal("EmoticonAnimationYabai EmoticonAnimationYabai", Seen());
        Run(Plates, 1.1f);
        Assert.Empty(Seen());
    }

    BattleTopAvatarStatus Plate(Spot place, BattleCoreCharacter fighter)
    {
        var plate = Plates.GetTopAvatarStatus(place);
        plate.SetCharacter(fighter);
        return plate;
    }

    sealed class Spot : IOverAvatarUiLocator
    {
        public bool isLeft => false;
        public bool stayAtFirstPosition => false;
        public Vector3 position => new(1, 0, 0);
        public bool is3d => false;
        public int stageY { get; set; }
        public float offsetX => 1;
        public float offsetY => 0;

        public void SetOverridePositionRelative(Vector3? position) { }
    }
}
