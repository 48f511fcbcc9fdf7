using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.BattleCore;
using Halvo.Models.Data;
using Halvo.Server;
using Tour.Stops.Battle;
using Tour.Stops.Home;
using Tour.Stops.Tutorial;
using World = Engine.World;

namespace Tour.Soak;

/// <summary>
/// A child with the phone: taps, pulls and presses back wherever there is something, for as many minutes of play as asked, while calls get lost:
/// <c>./tour --wander SEED:MINUTES</c>, or <c>SEED:MINUTES:tell</c> to read every deed. Nothing may complain, wait for ever or lock the player in, and memory must not grow.
/// With <c>TOUR_SIZE=1136x640</c> every frame is drawn in a window of that size, so that the process is as large as a player's.
/// </summary>
public sealed class WanderStop : Stop
{
    const float Stuck = 60, Visit = 300;

    /// <summary>Bytes. What was used once is partly kept: descriptions of classes, layouts, skeletons.</summary>
    const int MostGrowth = 10 << 20;

    /// <summary>What leaves the game or begins a new life would end the walk.</summary>
    static readonly string[] avoided = ["TransferButton", "DeleteButton"];

    /// <summary>Broken calls are told, and so are a tap at the title before the server has answered and a battle whose end was brought about.</summary>
    static readonly string[] expected = ["Service.", "analytics", "Status Code", "Logic層で回復不能なエラーが発生した", "RestartOnEmergency", "ボスが死んでるのにブチキレが出たよ"];

    readonly bool isTalkative;
    readonly int seed;
    readonly float minutes;
    readonly Queue<string> deeds = [];
    readonly HashSet<string> seen = [];
    readonly List<string> faults = [];

    public WanderStop(string wish)
    {
        var parts = wish.Split(':');
        seed = parts[0].Length > 0 ? int.Parse(parts[0]) : Environment.TickCount;
        minutes = parts.Length > 1 ? float.Parse(parts[1]) : 60;
        isTalkative = parts.Length > 2;
    }

    public override string Name => "wander";

    public override void Run(Visitor visitor)
    {
        Console.WriteLine($"seed {seed}, {minutes} minutes");
        visitor.GoHome();
        BattleWays.SkipLessons();
        visitor.Game!.Server!.Developer.Story(int.MaxValue);
        GameClock.Start(visitor);
        // Many layouts are kept: whoever has seen more screens would seem to grow.
        foreach (var layout in Layouts.All.ToList()) Layouts.Get(layout);
        // So are the motions of fighters and much else that comes with the first battle.
        visitor.EnterQuest(201);
        visitor.WaitUntil(static () => Thumb.Battle != null, "the battle", 60);
        new Thumb(visitor).Play();
        visitor.LeaveBattle();
        if (Visitor.WindowSize != null) visitor.DrawAlways();
        var walk = new Walk(visitor, new Random(seed), Tell);
        var (begin, lastHome, memory) = (Time.Now, Time.Now, new List<long>());
        while (Time.Now - begin < minutes * 60)
        {
            walk.Step();
            if (visitor.Host.HasQuit)
            {
                // The question whether that was all for today can also be hit by chance. The next program counts its time anew.
                var walked = Time.Now - begin;
                visitor.Restart();
                (begin, lastHome) = (Time.Now - walked, Time.Now);
                if (Visitor.WindowSize != null) visitor.DrawAlways();
                GameClock.Start(visitor);
                // That is another program, which has everything to load for the first time.
                memory.Clear();
            }
            seen.Add(Here);
            Listen(visitor);
            WaitForShields(visitor);
            if (Time.Now - lastHome < Visit) continue;
            walk.GoHome();
            lastHome = Time.Now;
            memory.Add(Memory.Measure(visitor));
            Console.WriteLine($"{(Time.Now - begin) / 60,4:0} min {memory[^1] / 1024 / 1024,5} MB of {Environment.WorkingSet >> 20} {World.FindInMemory<Component>().Count(),6} parts {seen.Count,4} screens, {faults.Count} faults");
        }
        Console.WriteLine(string.Join(' ', seen.Order()));
        // Measured every five minutes. What comes and goes with the screen of the moment is no growth.
        if (memory.Count > 5 && memory.TakeLast(3).Average() > memory.Skip(1).Take(2).Average() + MostGrowth) faults.Add("memory grows");
        if (faults.Count > 0) throw new TourException($"{faults.Count} faults with seed {seed}");
    }

    internal static string Here => string.Join('+', Managers.Get<SceneManager>().GetActiveScenes().Select(static scene => scene.GetType().Name).Where(static name => name != "BaseScene"));

    void Tell(string deed)
    {
        deeds.Enqueue($"{Here}: {deed}");
        if (isTalkative) Console.WriteLine($"{Time.Now:0.0} {DateTime.Now:mm:ss} {Environment.WorkingSet >> 20} MB {deeds.Last()}");
        if (deeds.Count > 12) deeds.Dequeue();
    }

    void Listen(Visitor visitor)
    {
        foreach (var complaint in visitor.Complaints.Distinct().Where(static complaint => !Array.Exists(expected, complaint.Contains)).ToList()) Fault(visitor, complaint);
        visitor.Complaints.Clear();
    }

    void Fault(Visitor visitor, string what)
    {
        var text = string.Join('\n', what.Split('\n').Take(8));
        if (faults.Contains(text)) return;
        faults.Add(text);
        visitor.Picture($"fault{faults.Count}");
        Console.WriteLine($"FAULT {faults.Count}: {text}\n   after {string.Join("\n         ", deeds)}");
    }

    /// <summary>A shield that stays for a minute never goes.</summary>
    void WaitForShields(Visitor visitor)
    {
        if (!Visitor.IsShieldUp()) return;
        var (since, start) = (Time.Now, Stopwatch.GetTimestamp());
        while (Visitor.IsShieldUp() && (Time.Now - since < Stuck || Stopwatch.GetElapsedTime(start).TotalSeconds < 10))
        {
            visitor.Wait(0.5f);
            // The phone's own windows stand over every shield, and so do some notices.
            if (World.Find<PhoneWindow>() is { } window) visitor.Tap(window.Object.GetAllBelow<ButtonBase>().First().Object);
            if (Array.Find(["OkButton", "CloseButton"], static name => Visitor.Find(name) is { ActiveInHierarchy: true }) is { } button) visitor.Tap(Visitor.Find(button)!);
        }
        if (!Visitor.IsShieldUp()) return;
        Fault(visitor, $"The shield stays up: {string.Join(' ', Enum.GetValues<ShieldObject.Type>().Where(ShieldObject.IsEnabled))}");
        throw new TourException($"nothing goes on any more, seed {seed}");
    }

    /// <summary>The next thing that the child does.</summary>
    sealed class Walk(Visitor visitor, Random chance, Action<string> tell)
    {
        static readonly (Trick Trick, int Value)[] tricks = [(Trick.DropBefore, 0), (Trick.DropAfter, 0), (Trick.Delay, 300), (Trick.Status, 500), (Trick.Error, 1001)];

        static readonly string[] exits = ["OkButton", "YesButton", "CompleteButton", "AgreeButton", "SkipButton", "CancelButton"];

        readonly Thumb thumb = new(visitor);

        readonly Pupil pupil = new(visitor);

        public void Step()
        {
            switch (chance.NextDouble())
            {
                case < 0.72: TapButton(); break;
                case < 0.80: TapAnywhere(); break;
                case < 0.87: Drag(); break;
                case < 0.93: Press(Key.Escape); break;
                case < 0.95: Press((Key)chance.Next(1, 60)); break;
                case < 0.97: Trouble(); break;
                case < 0.975: Resize(); break;
                default: visitor.Wait(chance.Next(1, 4)); break;
            }
            visitor.Wait((float)chance.NextDouble() * 0.6f);
            if (BattleScene.instance != null) Hurry();
        }

        /// <summary>Whatever is open, there is a way home: back, a way out, or through a battle.</summary>
        public void GoHome()
        {
            visitor.Game!.Server!.Developer.ForgetTricks();
            var since = Time.Now;
            while (!Visitor.IsReady("MissionButton") || World.Find<MyPageTopScene>() == null)
            {
                if (Time.Now - since > 600) throw new TourException($"there is no way home from {Here}");
                if (BattleScene.instance != null) Hurry();
                // The lessons of the first fights end only when they are done.
                if (World.Find<BattleTutorialWindow>() != null && chance.Next(2) == 0) _ = pupil.FollowLesson() ?? thumb.Act();
                if (Exits() is { Count: > 0 } ways && chance.Next(4) > 0) visitor.Tap(ways[chance.Next(ways.Count)]);
                else if (chance.Next(2) == 0) visitor.Tap(45, 603);
                else if (chance.Next(2) == 0) visitor.Tap(568, 320);
                else TapButton();
                visitor.Wait(0.7f);
            }
        }

        static List<SceneObject> Exits() => [.. World.FindAll<ButtonBase>().Where(static button => button.isTriggerable && Visitor.IsInSight(button.Object) && IsExit(button.Object)).Select(static button => button.Object)];

        static bool IsExit(SceneObject button) => !IsEnd(button) && (button.Name.Contains("Close") || Array.IndexOf(exits, button.Name) >= 0);

        /// <summary>Not yet.</summary>
        static bool IsEnd(SceneObject button) => button.GetAllBelow<Text>().Any(static text => text.Value == "終了する");

        void TapButton()
        {
            var buttons = World.FindAll<ButtonBase>().Where(static button => button.isTriggerable && button.Object.ActiveInHierarchy && Visitor.IsInSight(button.Object) && !avoided.Contains(button.Object.Name) && !IsEnd(button.Object)).ToList();
            if (buttons.Count == 0)
            {
                TapAnywhere();
                return;
            }
            var button = buttons[chance.Next(buttons.Count)].Object;
            tell($"tap {button.Name}");
            visitor.Tap(button);
        }

        void TapAnywhere()
        {
            var (x, y) = (chance.Next(5, 1130), chance.Next(5, 635));
            tell($"tap {x},{y}");
            visitor.Tap(x, y);
        }

        void Drag()
        {
            var (fromX, fromY, x, y) = (chance.Next(5, 1130), chance.Next(5, 635), chance.Next(5, 1130), chance.Next(5, 635));
            tell($"pull {fromX},{fromY} to {x},{y}");
            visitor.Drag(fromX, fromY, x, y, (float)chance.NextDouble() * 0.5f);
        }

        void Press(Key key)
        {
            tell($"key {key}");
            visitor.Host.Keys.Press(key);
            visitor.Wait(0.7f);
        }

        void Resize()
        {
            if (Visitor.WindowSize != null) return;
            var (width, height) = (chance.Next(300, 1600), chance.Next(200, 1200));
            tell($"size {width} x {height}");
            visitor.Host.Resize(width, height);
        }

        void Trouble()
        {
            var (trick, value) = tricks[chance.Next(tricks.Length)];
            tell($"{trick} {value}");
            visitor.Game!.Server!.Developer.Next("*", trick, value);
        }

        /// <summary>A battle played at random would never end. In a lesson this would make the battle begin again and again.</summary>
        void Hurry()
        {
            if (World.Find<BattleTutorialWindow>() == null && chance.Next(20) == 0 && Thumb.Battle is { logic: { isSettled: false } logic } && MyUserData.Instance?.user is { } user) visitor.Game!.Server!.Developer.Steer(user.id, hp: logic is BattleLogicPve ? 1 : null, end: logic is BattleLogicPve ? null : Battle.ResultType.Win);
        }
    }
}
