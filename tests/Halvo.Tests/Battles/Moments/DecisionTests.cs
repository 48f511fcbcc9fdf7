using System;
using Halvo.BattleCore;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Battles.Moments;

public sealed class DecisionTests
{
    /// <summary>What is told agrees with the result, or nothing is told: a battle that could not go on has no reason in its rules.</summary>
    [Theory]
    [InlineData(Battle.ResultType.Win, 3, 1, 0, 0, "相手を3人")]
    [InlineData(Battle.ResultType.Lose, 2, 3, 900, 0, "味方が3人")]
    [InlineData(Battle.ResultType.Lose, 0, 1, 900, 0, "0対1")]
    [InlineData(Battle.ResultType.Lose, 1, 1, 945, 1134, "945対1134")]
    [InlineData(Battle.ResultType.Win, 0, 0, 50, 50, "残りHPの差")]
    [InlineData(Battle.ResultType.Draw, 0, 0, 50, 50, "互角")]
    [InlineData(Battle.ResultType.Draw, 2, 1, 50, 50, null)]
    [InlineData(Battle.ResultType.Win, 1, 1, 40, 50, null)]
    public void The_player_reads_what_has_decided(Battle.ResultType result, int own, int rivals, int score, int rivalScore, string? told)
    {
        var text = BattleDecision.Tell(result, Team(own, score), Team(rivals, rivalScore));
        if (told == null) Assert.Empty(text);
        else Assert.Contains(told, text);
    }

    static BattleTeam Team(int knockOuts, int score) => new("", Battle.OrderSequence.First, 1, Array.Empty<BattleCharacterData>(), hideGears: false) { knockOutCount = knockOuts, score = score };
}
