using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading.Tasks;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

/// <summary>Thousands of purchases, draws, sales and rewards in random order, many of them with a lost answer.</summary>
public class MoneyTests
{
    const int Players = 4, Calls = 2_500;

    [Fact]
    public Task Nothing_is_granted_twice_or_falls_below_zero() =>
        Task.WhenAll(Enumerable.Range(1, Players).Select(seed => Task.Run(() => Play(seed))));

    static async Task Play(int seed)
    {
        using var house = new ServerHouse();
        using var client = await house.Player();
        var (dice, seen) = (new Random(seed), new Dictionary<int, int>());
        var info = await client.Info();
        for (var i = 0; i < Calls; i++)
        {
            var (path, body) = Spending.Choose(client, dice, info, i);
            var text = client.Body(body);
            var isLost = dice.Next(5) == 0;
            if (isLost)
            {
                house.Server.Developer.Next(path, Trick.DropAfter);
                await Assert.ThrowsAnyAsync<System.Net.Http.HttpRequestException>(() => client.PostBody(path, text));
            }
            var answer = await client.PostBody(path, text);
            seen[answer.Error] = seen.GetValueOrDefault(answer.Error) + 1;
            Assert.True(answer.Error is 0 or 1003 or 1101, $"{path}: {answer.Error} {answer.Message} {string.Join('\n', house.Log)}");
            if (i % 10 != 0) continue;
            info = await client.Info();
            Spending.Check(info);
            Assert.Equal(house.Server.Developer.Run(() => house.Server.World.Ledger.Sum(info.user.id)), info.stoneHavingAmount);
        }
        // A test in which everything is refused would prove nothing.
        Assert.True(seen[0] > Calls / 3 && seen[1101] > Calls / 100, string.Join(' ', seen));
    }
}
