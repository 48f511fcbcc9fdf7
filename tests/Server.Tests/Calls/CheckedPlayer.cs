/*
 * A client for tests of server calls that checks each answer and remembers which calls were made.
 * Begin starts a house with a player, Post and Get send calls through the client, and Covered
 * finally asserts that the given lists were used up. Post also repeats its request and compares
 * the player's Info around the repetition. Whoever expects an error has to use Client directly,
 * because Check accepts only success.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading.Tasks;
using Engine;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

/// <summary>Every POST goes out twice, as when its answer was lost: the second time nothing may change.</summary>
sealed class CheckedPlayer : IDisposable
{
    /// <summary>
    /// Filled by Post and Get alone; a call sent through Client directly does not count for
    /// Covered.
    /// </summary>
    readonly HashSet<Call> called = [];

    public ServerHouse House { get; }
    public PlainClient Client { get; private set; } = null!;

    CheckedPlayer(bool open) => House = new ServerHouse(options => options with { OpenStart = open });

    public static async Task<CheckedPlayer> Begin(bool open = true)
    {
        var player = new CheckedPlayer(open);
        player.Client = await player.House.Player();
        // On a busy machine seconds pass between a call and its repetition.
        player.House.Server.Developer.StepClock(TimeSpan.Zero);
        return player;
    }

    public async Task<PlainClient.Answer> Post(string path, params (string, object?)[] body)
    {
        var call = Routes.Find("POST", path)!;
        called.Add(call);
        // Written once, so that both requests carry the same text and the second is a true
        // repetition.
        var text = Client.Body(body);
        var first = Check(path, await Client.PostBody(path, text));
        // Works one way only: a call marked Refresh must refresh, while an unmarked one may.
        Assert.True(first.Refresh || !call.Refresh, path);
        // Taken between the two requests: the first may change the player, the second may not.
        var before = Json.Write(await Client.Info());
        var second = await Client.PostBody(path, text);
        // The repetition must give the same answer, not merely be harmless, since the client may
        // have seen only this one.
        Assert.Equal((Json.Write(first.Result), first.Refresh), (Json.Write(second.Result), second.Refresh));
        Assert.Equal(before, Json.Write(await Client.Info()));
        return first;
    }

    public async Task<PlainClient.Answer> Get(string path, params (string, object?)[] query)
    {
        called.Add(Routes.Find("GET", path)!);
        return Check(path, await Client.Get(path, query));
    }

    /// <summary>
    /// Lets time pass for the server without the test having to wait.
    /// </summary>
    public void Wait(int seconds) => House.Server.Developer.MoveClock(TimeSpan.FromSeconds(seconds));

    /// <summary>No call of these lists was forgotten.</summary>
    public void Covered(params Call[][] lists) =>
        Assert.Empty(lists.SelectMany(list => list).Where(call => call.Access == Access.Session && !called.Contains(call)).Select(call => call.Path));

    public void Dispose()
    {
        // The client goes before the house that serves it.
        Client.Dispose();
        House.Dispose();
    }

    PlainClient.Answer Check(string path, PlainClient.Answer answer)
    {
        // The log of the house is added to the message, as the answer alone seldom tells why a
        // call failed.
        Assert.True(answer is { Error: 0, Status: 200 }, $"{path}: {answer.Error} {answer.Message} {string.Join('\n', House.Log)}");
        return answer;
    }
}
