using Xunit;

namespace Halvo.Tests.Battles;

public sealed class KnockOutTests : HudTest
{
    /// <summary>Six souls fly at a time; the others wait for them.</summary>
    [Fact]
    public void EverySoulArrivesOnce()
    {
        var marks = Make<BattleKnockOutDisplayManager>("Battle/Hud/KnockOuts");
        marks.Setup(Camera, BaseScene.instance!.camera2d);
        var arrived = new int[8];
        for (var i = 0; i < arrived.Length; i++)
        {
            var number = i;
            marks.PlayAndEmitParticle(Enemies[i % 3], isFriendsPoint: true, Area("Goal", 300, 200).Rect, () => arrived[number]++);
            marks.Play(Enemies[2]);
        }
        Run(marks, 1.5f);
        Assert.False(marks.IsAllCompleted());
        Run(marks, 6);
        Assert.True(marks.IsAllCompleted());
        Assert.All(arrived, times => Assert.Equal(1, times));
        Assert.DoesNotContain(marks.Object.GetAllBelow<KnockOutMark>(inactive: false), mark => mark.playing);
    }
}
