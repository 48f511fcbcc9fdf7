using Halvo.Models.Data;
using Tour;
using Xunit;
using static Tour.Stops.Battle.Hud.SampleLogic;

namespace Halvo.Tests.Battles;

public sealed class QuestHintTests : HudTest
{
    /// <summary>Whoever leads in a quest has a name of his own, but fights like a kind that the guide knows.</summary>
    [Theory]
    [InlineData(910000201, "荷車の綱")]
    [InlineData(910000303, "鬼塚は")]
    public void The_second_defeat_brings_a_word_about_the_leader(int leader, string word)
    {
        var logic = new Tour.Stops.Battle.Hud.SampleLogic(Battle.Type.Pve,
            Team("", Battle.OrderSequence.First, 1, Player(1, Cast.Ren, "レン", 2, 2, 900, 1000)), Foes(Foe(3, leader, 6, 3, 5000, 9000, isBoss: true)))
        {
            // One that asks for no deed of its own.
            Quest = 205,
        };
        Assert.Equal("", QuestHint.AfterDefeat(logic));
        Assert.Contains(word, QuestHint.AfterDefeat(logic));
    }
}
