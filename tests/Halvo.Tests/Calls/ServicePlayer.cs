using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading.Tasks;
using Halvo.Server;
using Server.Tests;
using Xunit;
using ServerCall = Halvo.Server.Call;

namespace Halvo.Tests.Calls;

/// <summary>Loses the first answer of every POST: the client asks again by itself, and everything must be as if it had come at once.</summary>
sealed class ServicePlayer : IDisposable
{
    readonly HashSet<ServerCall> called = [];

    ServicePlayer(bool open) => House = new ServerHouse(options => options with { OpenStart = open });

    public ServerHouse House { get; }
    public ServiceClient Client { get; private set; } = null!;

    public static async Task<ServicePlayer> Begin(bool open = true)
    {
        var player = new ServicePlayer(open);
        player.Client = await player.House.Player();
        return player;
    }

    public async Task<ServiceClient.Answer> Post(string path, params (string, object?)[] body)
    {
        var call = Routes.Find("POST", path)!;
        House.Server.Developer.Next(path, Trick.DropAfter);
        var answer = Check(call, await Client.Post(path, body));
        // The home says so by itself: only when a login bonus has paid stones.
        if (path != "mypage") Assert.Equal((path, call.Refresh), (path, answer.Refresh));
        return answer;
    }

    public async Task<ServiceClient.Answer> Get(string path, params (string, object?)[] query) => Check(Routes.Find("GET", path)!, await Client.Get(path, query));

    public void Wait(int seconds) => House.Server.Developer.MoveClock(TimeSpan.FromSeconds(seconds));

    /// <summary>No call of these lists was forgotten.</summary>
    public void Covered(params ServerCall[][] lists) =>
        Assert.Empty(lists.SelectMany(list => list).Where(call => call.Access == Access.Session && !called.Contains(call)).Select(call => call.Path));

    public void Dispose()
    {
        Client.Dispose();
        House.Dispose();
    }

    ServiceClient.Answer Check(ServerCall call, ServiceClient.Answer answer)
    {
        called.Add(call);
        Assert.True(answer is { Error: 0, Status: 200 }, $"{call.Path}: {answer.Error} {answer.Message} {string.Join('\n', House.Log)}");
        return answer;
    }
}
