using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq;
using System.Threading.Tasks;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Tour.Hand;
using Tour.Soak;
using Tour.Stops.App;
using Tour.Stops.Battle;
using Tour.Stops.Home;
using World = Engine.World;

namespace Tour.Trouble;

/// <summary>
/// Every call of an errand meets every mishap: <c>./tour --trouble ERRAND[:CALL[:MISHAP]]</c>. Afterwards nothing may wait or keep touches off,
/// the home must be in reach, and both sides must own the same. What was read, owned and seen stands in the output and in a picture for each call.
/// </summary>
public sealed partial class TroubleStop : Stop
{
    const float Patience = 8, Stuck = 90;

    /// <summary>The way back is always the same.</summary>
    static readonly string[] ofHome = ["userinfo", "map/info", "mypage", "user/symbol/list"];

    readonly Errand errand;
    readonly string call, mishap;
    readonly ConcurrentQueue<string> calls = [];
    readonly HashSet<string> known = [];
    readonly List<string> said = [], faults = [];
    string missed = "";

    /// <summary>After the first time, when all went well.</summary>
    bool isTrying;

    /// <summary>The power fails after this call.</summary>
    string? deadly;
    readonly List<Pixels> shots = [];

    public TroubleStop(string wish)
    {
        var parts = wish.Split(':');
        errand = Array.Find(Errands.All, one => one.Name == parts[0]) ?? throw new TourException($"Errands: {string.Join(' ', Errands.All.Select(static one => one.Name))}");
        (call, mishap) = (parts.ElementAtOrDefault(1) ?? "", parts.ElementAtOrDefault(2) ?? "");
    }

    public override string Name => "trouble";

    /// <summary>The one that lies above all others.</summary>
    static GeneralPopup? Message => World.FindAll<GeneralPopup>().Where(static popup => !popup.isClosing)
        .OrderBy(static popup => popup.Object.IsWithin(Managers.Get<GeneralPopupManager>().overShieldTrans)).LastOrDefault();

    public override void Run(Visitor visitor)
    {
        visitor.GoHome(errand.When);
        BattleWays.SkipLessons();
        if (errand.IsTimed) GameClock.Start(visitor);
        Listen(visitor);
        Begin(visitor);
        var before = Owned();
        if (!Go(visitor, null)) throw new TourException($"{missed} never came without any trouble: {string.Join(" | ", said)}");
        known.UnionWith(said);
        isTrying = true;
        ComeBack(visitor);
        Console.WriteLine($"{errand.Name}: {string.Join(' ', calls.Distinct())}\n  {Change(before, Owned())}");
        foreach (var path in calls.Distinct().Where(path => call.Length > 0 ? path.Contains(call) : !ofHome.Contains(path)).ToList())
        {
            shots.Clear();
            foreach (var one in Mishap.All.Where(one => one.Name.Contains(mishap) && (!one.FillsDisk || Ballast.CanFill(visitor.DataFolder))))
            {
                try
                {
                    Try(visitor, path, one);
                }
                catch (Exception error)
                {
                    Ballast.Drop(visitor.DataFolder);
                    Fault(visitor, path, one, error is TourException ? error.Message : error.ToString());
                    Again(visitor);
                }
            }
            visitor.Sheet($"{errand.Name}-{path.Replace('/', '_')}", 4, shots, static shot => shot);
        }
        if (faults.Count > 0) throw new TourException($"{faults.Count} faults");
    }

    void Try(Visitor visitor, string path, Mishap one)
    {
        visitor.Complaints.Clear();
        Begin(visitor);
        said.Clear();
        var (before, server) = (Owned(), visitor.Game!.Server!.Developer);
        calls.Clear();
        server.Next(path, one.Trick, one.Value, one.Times);
        if (one.FillsDisk) Ballast.Load(visitor.DataFolder);
        void Close(string called)
        {
            if (called == path) Task.Run(() => server.Maintenance(true, "ただいま、横丁をそうじしています。"));
        }

        if (one.IsLasting) server.Called += Close;
        deadly = one.IsDeadly ? path : null;
        var isDone = Go(visitor, one.IsSlow ? path : null);
        if (one.IsDeadly && calls.Contains(path)) Again(visitor);
        else if (!Settle(visitor)) Fault(visitor, path, one, $"touches are kept off by {string.Join(' ', Enum.GetValues<ShieldObject.Type>().Where(ShieldObject.IsEnabled))}, {WebRequest.Underway} calls wait");
        shots.Add(HandStop.Halve(visitor.Host.Capture()));
        var end = WanderStop.Here;
        if (one.IsLasting)
        {
            server.Called -= Close;
            if (World.Find<TopScene>() != null) AskAtTitle(visitor);
            server.Maintenance(false);
        }
        if (one.FillsDisk) Ballast.Drop(visitor.DataFolder);
        // The title asks anew before it lets anybody in.
        if (MyUserData.Instance?.user != null && !one.IsDeadly && World.Find<TopScene>() == null) CompareWithServer(visitor, path, one);
        ComeBack(visitor);
        server = visitor.Game!.Server!.Developer;
        server.ForgetTricks();
        CompareWithServer(visitor, path, one);
        if (one.FillsDisk) visitor.Complaints.RemoveAll(static text => text.Contains("No space left") || text.Contains("書き込みに失敗"));
        if (visitor.Complaints.Find(static text => text.Split('\n')[0].Contains("Exception")) is { } thrown) Fault(visitor, path, one, thrown);
        Console.WriteLine($"  {path,-36} {one.Name,-14} {(!calls.Contains(path) ? "not called" : isDone ? "done" : "")} {Change(before, Owned()),-30} {end}: {string.Join(" | ", said.Distinct().Where(text => !known.Contains(text)))}");
    }

    void Begin(Visitor visitor)
    {
        errand.Prepare?.Invoke(visitor);
        Reload(visitor);
        ComeBack(visitor);
        visitor.Wait(1);
        calls.Clear();
    }

    void Listen(Visitor visitor) => visitor.Game!.Server!.Developer.Called += calls.Enqueue;

    void Again(Visitor visitor)
    {
        deadly = null;
        visitor.Restart();
        visitor.Complaints.Clear();
        if (errand.IsTimed) GameClock.Start(visitor);
        Listen(visitor);
        visitor.SkipToTitle();
        ComeBack(visitor);
        BattleWays.SkipLessons();
    }

    void Fault(Visitor visitor, string path, Mishap one, string what)
    {
        faults.Add(what);
        visitor.Picture($"{errand.Name}-fault{faults.Count}");
        Console.WriteLine($"FAULT {faults.Count}: {path} {one.Name} on {WanderStop.Here}: {string.Join('\n', what.Split('\n').Take(8))}\n  {string.Join(" | ", said)}");
    }

    /// <summary>What the player sees of his things is what he owns.</summary>
    void CompareWithServer(Visitor visitor, string path, Mishap one)
    {
        var seen = Owned();
        if (!Reload(visitor)) return;
        if (Owned() is var owned && !owned.SequenceEqual(seen)) Fault(visitor, path, one, $"seen and owned differ: {Change(seen, owned)}");
    }

    static bool Reload(Visitor visitor)
    {
        var reload = Services.Get<UserService>().Userinfo();
        visitor.WaitUntil(() => reload.IsCompleted || Message != null, "what he owns");
        return reload.Success;
    }

    static readonly string[] names = ["stones", "coins", "gear", "cards", "items", "souls"];

    static long[] Owned()
    {
        var user = MyUserData.Instance!;
        return [user.stoneHavingAmount, user.user.coin, user.userBattleItems.Count, user.skillCards.Count, user.userItems.Sum(static item => (long)item.havingAmount), user.userSouls.Sum(static soul => (long)soul.havingAmount)];
    }

    static string Change(long[] before, long[] after) => string.Join(' ', names.Select((name, i) => (name, change: after[i] - before[i])).Where(static one => one.change != 0).Select(static one => $"{one.name} {one.change:+0;-0}").DefaultIfEmpty("nothing changed"));
}
