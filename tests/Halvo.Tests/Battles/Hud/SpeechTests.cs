using Engine;
using Xunit;

namespace Halvo.Tests.Battles;

public sealed class SpeechTests : HudTest
{
    readonly BattleSpeakManager talk;

    public SpeechTests()
    {
        talk = SceneObject.Instantiate(Layouts.Get("Battle/BattleControlPlayerWindow")!.Prototype.GetBelow<BattleSpeakManager>()!, Stage);
        talk.Setup(Logic);
        // Nobody greets during a lesson.
        StoryState.Obtain().isTutorialForAutoPassed = true;
    }

    /// <summary>A friend comments on what the player has done; who repeats himself gets the comment at once.</summary>
    [Fact]
    public void FriendsWaitForTheirTurn()
    {
        void KnockOut(int enemy) => talk.OnEvent(BattleSpeakManager.Type.KnockOut, Friends[0], Enemies[enemy], null, default);
        Run(talk, 2);
        KnockOut(0);
        Assert.InRange(UntilNextBalloon(), 1.95f, 2.1f);
        KnockOut(1);
        Assert.InRange(UntilNextBalloon(), 0.95f, 1.1f);
    }

    [Fact]
    public void OneBalloonASecond()
    {
        for (var i = 0; i < 9; i++) talk.OnEvent(BattleSpeakManager.Type.BattleStart, null, null, null, default);
        for (var i = 0; i < 8; i++) Assert.InRange(UntilNextBalloon(), 0.99f, 1.1f);
        Assert.Equal(float.PositiveInfinity, UntilNextBalloon());
    }

    /// <summary>The newest balloon stands in front.</summary>
    float UntilNextBalloon()
    {
        var (front, seconds) = (Front, 0f);
        while (Front == front)
        {
            if (seconds > 3) return float.PositiveInfinity;
            Run(talk, Const.spf);
            seconds += Const.spf;
        }
        return seconds;
    }

    SceneObject? Front => talk.Object.Children is { Count: > 0 } balloons ? balloons[balloons.Count - 1] : null;
}
