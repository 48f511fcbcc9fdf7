using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Server;
using Tour.Stops.Home;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Tour.Stops.Hurry;

/// <summary>
/// Somebody taps through an area without reading, often twice, while calls fail, come late or get lost. He must always find a way out, and
/// nothing may break. Whoever mends something: the seed and the last taps stand in the message.
/// </summary>
public abstract class HurryStop : Stop
{
    const int Rounds = 8, Taps = 50, Kept = 12;

    /// <summary>Nobody fights here, and nobody leaves for another area that fights.</summary>
    static readonly string[] closed = ["pve/start", "room/join_queue", "room/create_with_password_queue", "arena/room/join_queue", "arena/room/create_with_password_queue", "arena/room/join_user"];

    readonly Queue<string> trail = new();
    int refused;

    /// <summary>The calls of the area.</summary>
    protected abstract string[] Calls { get; }

    /// <summary>What the server says when it does not want to.</summary>
    protected virtual int[] Refusals => [1101];

    protected virtual Moment When => Moment.Pause;

    /// <summary>What the player needs to do anything here.</summary>
    protected virtual void Prepare(Visitor visitor) { }

    protected abstract void Enter(Visitor visitor, int round);

    public sealed override void Run(Visitor visitor)
    {
        visitor.GoHome(When);
        Prepare(visitor);
        var server = visitor.Game!.Server!.Developer;
        for (var round = 0; round < Rounds; round++)
        {
            var random = new Random(round);
            trail.Clear();
            Enter(visitor, round);
            visitor.Wait(0.3f);
            foreach (var call in closed) server.Next(call, Trick.Error, 1101, times: 1000);
            for (var i = 0; i < Taps; i++)
            {
                if (random.Next(4) == 0) Break(server, random);
                Tap(visitor, random);
                visitor.Wait((float)random.NextDouble() * 0.5f);
            }
            server.ForgetTricks();
            FindWayOut(visitor, round);
        }
    }

    void Break(DeveloperSwitches server, Random random)
    {
        var (call, trick) = (Calls[random.Next(Calls.Length)], random.Next(4));
        trail.Enqueue($"{call} {trick}");
        if (trick == 0) server.Next(call, Trick.Delay, 900);
        else if (trick == 1) server.Next(call, Trick.DropAfter);
        else server.Next(call, Trick.Error, Refusals[refused++ % Refusals.Length]);
    }

    /// <summary>Mostly a button, sometimes anything.</summary>
    void Tap(Visitor visitor, Random random)
    {
        var buttons = World.FindAll<ButtonBase>().Where(static button => button.isInteractable && button.Object.ActiveInHierarchy && Visitor.IsInSight(button.Object)).ToList();
        var place = new System.Numerics.Vector2(random.Next(20, 1116), random.Next(20, 620));
        var name = "";
        if (buttons.Count > 0 && random.Next(6) > 0)
        {
            var button = buttons[random.Next(buttons.Count)];
            (place, name) = (PointerScript.PlaceOf(button.Object), button.Object.Name);
        }
        if (trail.Count >= Kept) trail.Dequeue();
        trail.Enqueue($"{place.X:0},{place.Y:0} {name}");
        visitor.Tap(place.X, place.Y, 0.03f);
        if (random.Next(3) == 0) visitor.Tap(place.X, place.Y, 0.03f);
    }

    /// <summary>Whatever is open is answered, and the home can be reached.</summary>
    void FindWayOut(Visitor visitor, int round)
    {
        var scenes = Managers.Get<SceneManager>();
        for (var i = 0; i < 40; i++)
        {
            if (visitor.Host.StepUntil(static () => !Visitor.IsShieldUp() && FindAnswer() == null, 1)) break;
            if (FindAnswer() is { } answer) visitor.Tap(answer);
        }
        var faults = visitor.Complaints.Distinct().ToList();
        visitor.Complaints.Clear();
        if (faults.Count > 0) throw new TourException($"round {round}, {string.Join(" | ", trail)}\n{string.Join("\n", faults)}");
        if (Visitor.IsShieldUp()) throw new TourException($"round {round}: a shield stays up. {string.Join(" | ", trail)}");
        // A screen that was on its way may still open.
        visitor.Wait(2);
        scenes.ChangeScene<MyPageScene>();
        visitor.WaitUntil(static () => World.Find<MyPageTopScene>() != null && !Visitor.IsShieldUp(), $"home after round {round}: {string.Join(" | ", trail)}", 40);
        visitor.Wait(1);
    }

    /// <summary>The store and other windows of the phone ask in their own way.</summary>
    static SceneObject? FindAnswer() => Visitor.Find("OkButton") ?? Visitor.Find("NoButton");
}
