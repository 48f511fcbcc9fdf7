/*
 * Makes 800 random purchases through the game's services while some answers are lost, and checks
 * that stones are neither lost nor counted twice. Every tenth round the player's amount is
 * compared with the sum in the server's ledger.
 */
using System;
using System.Threading.Tasks;
using Halvo.Server;
using Server.Tests;
using Xunit;

namespace Halvo.Tests.Calls;

/// <summary>The same random purchases as the server's own test makes, sent by the services: here the client itself asks again for lost answers.</summary>
public sealed class MoneyTests
{
    const int Calls = 800;

    [Fact]
    public async Task EveryStoneIsAccountedForWhenAnswersGetLost()
    {
        using var house = new ServerHouse();
        using var client = await house.Player();
        // The fixed seed makes the same choices on each run.
        var (dice, info, done) = (new Random(7), await client.Info(), 0);
        for (var i = 0; i < Calls; i++)
        {
            var (path, body) = Spending.Choose(client, dice, info, i);
            // About one call in five loses its answer, once or twice in a row.
            if (dice.Next(5) == 0) house.Server.Developer.Next(path, Trick.DropAfter, times: 1 + dice.Next(2));
            var answer = await client.Post(path, body);
            Assert.True(answer.Error is 0 or 1003 or 1101, $"{path}: {answer.Error} {answer.Message} {string.Join('\n', house.Log)}");
            if (answer.Error == 0) done++;
            if (i % 10 != 0) continue;
            info = await client.Info();
            Spending.Check(info);
            Assert.Equal(house.Server.World.Ledger.Sum(info.user.id), info.stoneHavingAmount);
        }
        // Between 266 and 792 calls must succeed, so a run of almost only refusals, or of hardly
        // any, proves nothing and fails.
        Assert.InRange(done, Calls / 3, Calls - Calls / 100);
    }
}
