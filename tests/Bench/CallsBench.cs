using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Threading;
using Ardun;
using Ardun.ServiceModel;
using Engine;
using Halvo;
using Halvo.Desktop;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Server;

namespace Bench;

/// <summary>How long the game waits for its server: a thousand calls of all kinds, one after the other, as the services make them.</summary>
public sealed class CallsBench : IBench
{
    const int Calls = 1000;
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    public string Name => "calls";

    public void Run(Table table)
    {
        var folder = Directory.CreateTempSubdirectory("halvo-bench-").FullName;
        using (var host = new EngineHost(new HostOptions { Graphics = false, Data = folder }))
        {
            var started = Stopwatch.GetTimestamp();
            using var server = LocalServer.Start(new ServerOptions { DataFolder = folder, ContentFolder = Folders.Content, Seed = 1, Log = Console.Error.WriteLine });
            table.Row("start of the server", ("took", Stopwatch.GetElapsedTime(started).TotalMilliseconds, "ms"));

            Frames.StartGame();
            ApplicationManager.SetDeviceSessionData();
            Config.SetupUri(server.Address.ToString(), null);
            var user = Services.Get<UserService>();
            Wait(host, user.SignupImpl());
            Wait(host, user.AcceptTermsOfService());
            Wait(host, user.LoginImpl());

            var kinds = Kinds(MyUserData.Instance!);
            foreach (var (_, send) in kinds) Wait(host, send());
            var times = kinds.Select(_ => new List<double>()).ToArray();
            for (var i = 0; i < Calls; i++)
            {
                started = Stopwatch.GetTimestamp();
                Wait(host, kinds[i % kinds.Length].Send());
                times[i % kinds.Length].Add(Stopwatch.GetElapsedTime(started).TotalMilliseconds);
            }
            table.Row($"{Calls} mixed calls", ("took", times.Sum(kind => kind.Sum()), "ms"));
            foreach (var ((name, _), kind) in kinds.Zip(times)) table.Row($"  {name}", ("median", kind.Order().ElementAt(kind.Count / 2), "ms"), ("worst", kind.Max(), "ms"));
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Half of them change something; those that change the player's state bring a second call with them.</summary>
    static (string Name, Func<Operation> Send)[] Kinds(UserinfoResponse info)
    {
        var fighter = info.characters[0].id;
        var gear = info.userBattleItems.First(item => item.equippedCharacterId == 0).id;
        return
        [
            ("player's state", () => Services.Get<UserService>().Userinfo()),
            ("home", () => Services.Get<UserService>().Mypage([fighter])),
            ("gifts", () => Services.Get<UserGiftService>().List(0, Sort.OrderType.Desc, Gift.SortType.CreatedAt, [])),
            ("missions", () => Services.Get<UserMissionService>().MissionList()),
            ("friends", () => Services.Get<FriendService>().List(1, Sort.OrderType.Desc, FriendList.SortColumn.LastAccessedAt, null)),
            ("chat", () => Services.Get<ChatService>().FactionChatList(null, null)),
            ("faction", () => Services.Get<FactionService>().TopInfo()),
            ("comment", () => Services.Get<UserService>().EditComment("よろしく")),
            ("coins for stones", () => Services.Get<ShopService>().Coin(1)),
            ("gear put on", () => Services.Get<CharacterService>().BattleItemEquip(fighter, gear)),
        ];
    }

    /// <summary>
    /// Frames follow one another without a pause, and last as long as they took: a request that stands still for ten seconds
    /// of the game's clock has failed. A failed one waits for the player, who is not here.
    /// </summary>
    static void Wait(EngineHost host, Operation operation)
    {
        var begun = Stopwatch.GetTimestamp();
        var last = TimeSpan.Zero;
        while (!operation.IsCompleted)
        {
            var now = Stopwatch.GetElapsedTime(begun);
            if (now > Patience) throw new TimeoutException("A call has failed and waits for the player.");
            host.Step((float)(now - last).TotalSeconds);
            last = now;
            Thread.Yield();
        }
        if (operation.Exception != null) throw new InvalidOperationException("A call failed.", operation.Exception);
    }
}
