using System;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>Banners that the battle waits for, and what the player can do to them.</summary>
public sealed class MomentTests : HudTest
{
    const string Burst = "cut end 49+1\ncut start 0+34\nplain #fff as layer13_override\nplain #fff as layer16_override\nplain #fff as layer19_override\nplain #fff as layer4_CB_text_png";
    const string Versus = "cut Show 12+20\ncut Hide 184+5";

    public MomentTests() => LayoutReader.Builders["composition"] = static (place, path) =>
        CompositionBuilder.Build((AfterEffectsAnimation)place.Component!, Composition.Parse(path, path.EndsWith("CutIn") ? Burst : Versus));

    /// <summary>The board changes once, while nobody can see it, even for somebody who taps at once; between two turns of one wave it never does.</summary>
    [Theory]
    [InlineData(0, 0, 1.2f, false)]
    [InlineData(2, 1, 3.27f, false)]
    [InlineData(2, 1, 1, true)]
    public void TheBoardChangesBehindTheWipe(int wave, int expected, float seconds, bool isTapped)
    {
        var message = Make<BattleInterTurnMessage>("Battle/Moments/InterTurn");
        var (changes, changedAt) = (0, 0f);
        message.onProceedWaveAndHideScreen = () => (changes, changedAt) = (changes + 1, message.GetFrame());
        message.Play(null, true, wave, 3, false, 2, 10, false, Battle.OrderSequence.First);
        if (isTapped) message.OnPointerClick(null!);
        Run(message, seconds - 0.1f);
        Assert.True(message.playing);
        Run(message, 0.3f);
        Assert.False(message.playing);
        Assert.Equal(expected, changes);
        if (expected > 0) Assert.InRange(changedAt, 50, 52);
    }

    /// <summary>The player may act while it goes. A new wave has no board yet.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(2, false)]
    public void TheTurnsBandLeavesTheBoardFree(int wave, bool isAbove)
    {
        var message = Make<BattleInterTurnMessage>("Battle/Moments/InterTurn");
        message.Play(null, true, wave, 3, false, 2, 10, false, Battle.OrderSequence.First);
        Run(message, 1);
        var band = message.Object.GetAllBelow<UIMeshImage>(inactive: false).Single().Rect;
        Span<Vector3> corners = stackalloc Vector3[4];
        band.GetWorldCorners(corners);
        var camera = BaseScene.instance!.camera2d;
        Assert.Equal(isAbove, camera.WorldToScreen(corners[0]).Y > Screen.Height * 0.74f);
    }

    /// <summary>Without a tap it waits for ever; a second tap changes nothing.</summary>
    [Fact]
    public void AQuestBeginsWithATap()
    {
        var start = Make<BattlePveStart>("Battle/Moments/PveStart");
        start.Setup(null, null, null);
        start.Show();
        Run(start, 20);
        Assert.True(start.isPlaying);
        start.PlayGameStartAnimation();
        Run(start, 1);
        start.PlayGameStartAnimation();
        Assert.True(start.isPlaying);
        Run(start, 1.1f);
        Assert.False(start.isPlaying);
    }

    /// <summary>The battle stands still between the two calls, so neither may be missing or come twice.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(4)]
    public void ABurstBeginsAndEndsOnce(int count)
    {
        var cutIn = Make<BattleBurstCutIn>("Battle/Moments/BurstCutIn");
        var calls = "";
        var people = Enumerable.Range(0, count).Select(i => (BattleCoreCharacter?)Friends[i % Friends.Length]);
        cutIn.Play(people.Prepend(null), false, () => calls += "begin ", () => calls += "end ");
        Host.StepUntil(() => calls != "", 10);
        Run(cutIn, 2);
        Assert.Equal("begin end ", calls);
    }

    [Fact]
    public void TheEndTurnButtonGoesWithItsFlash()
    {
        var button = Make<BattleEndTurnButton>("Battle/Hud/EndTurnButton");
        var taps = 0;
        button.Setup(() => taps++);
        button.Show();
        Run(button, 1);
        Assert.True(button.isFocusable);
        button.OnPointerClick(null!);
        Run(button, 0.1f);
        Assert.True(button.isFocusable);
        Run(button, 0.3f);
        Assert.Equal((1, false), (taps, button.isFocusable));

        button.hideAutomatically = false;
        button.Show();
        button.OnPointerClick(null!);
        Run(button, 1);
        Assert.True(button.isFocusable);
    }
}
