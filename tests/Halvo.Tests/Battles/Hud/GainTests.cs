using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>Loot and points on their way into the counters.</summary>
public sealed class GainTests : HudTest
{
    static string TextOf(Component shown, string name) => shown.Object.Find(name)!.Get<Text>()!.Value;

    [Fact]
    public void CountersSlowDownBeforeTheirGoal()
    {
        var counter = Make<BattleTopInfoPveCounterItem>("Battle/Hud/Counter");
        counter.Setup(null, null);
        counter.Play(100);
        var shown = new List<string>();
        for (var i = 0; i < 8; i++)
        {
            Run(counter, Const.spf);
            shown.Add(TextOf(counter, "countText"));
        }
        Assert.Equal("12 23 32 40 47 53 58 63", string.Join(' ', shown));
        Run(counter, 1);
        Assert.Equal("100", TextOf(counter, "countText"));
    }

    /// <summary>Whatever is too little to be seen flying is still paid.</summary>
    [Theory]
    [InlineData(100, 1, 4, 2)]
    [InlineData(1, 0, 0, 0)]
    [InlineData(0, 10, 0, 5)]
    public void AllLootArrivesOnce(int coins, int souls, int coinPieces, int soulPieces)
    {
        var drop = Make<BattleCoinSoulDropAnimation>("Battle/Hud/CoinDrop");
        drop.Setup(Camera);
        // The second time with pieces that have flown before.
        for (var round = 0; round < 2; round++)
        {
            drop.Play(Vector3.Zero, Camera, coins, souls, 0);
            Assert.Equal((coinPieces, soulPieces), (drop.Object.GetAllBelow<BattleCoinAnimation>(inactive: false).Count(), drop.Object.GetAllBelow<BattleSoulAnimation>(inactive: false).Count()));
            var (paidCoins, paidSouls) = (0, 0);
            for (var frame = 0; drop.playing && frame < 100; frame++)
            {
                drop.UpdatePerFrame(out var hasCoin, out var hasSoul, Const.spf, Camera, Vector3.UnitX, Vector3.UnitY);
                if (hasCoin) paidCoins += drop.coinCount;
                if (hasSoul) paidSouls += drop.soulCount;
            }
            Assert.Equal((false, coins, souls), (drop.playing, paidCoins, paidSouls));
        }
    }

    [Fact]
    public void FourGainsStandBelowTheScore()
    {
        var score = Make<BattleScoreTotal>("Battle/Hud/Score");
        score.SetScoreImmediate(1000);
        for (var gain = 1; gain <= 5; gain++) score.AddScore(BattleScoreTotal.ScoreType.Attack, gain * 10);
        int Seen() => score.Object.GetAllBelow<BattleScoreAction>(inactive: false).Count();
        Run(score, 0.4f);
        Assert.Equal(4, Seen());
        // A new total waits for those on the screen, and what was not yet there is part of it.
        score.SetScoreImmediate(5000);
        Run(score, 1);
        Assert.NotEqual("5,000", TextOf(score, "number"));
        Run(score, 4);
        Assert.Equal((0, "5,000"), (Seen(), TextOf(score, "number")));
        score.AddScore(BattleScoreTotal.ScoreType.Coop, 45);
        Run(score, 3);
        Assert.Equal("5,045", TextOf(score, "number"));
    }
}
