using System;
using System.Collections.Generic;
using System.Threading.Tasks;

namespace Halvo.Server;

/// <summary>Makes rare things happen on purpose. See docs/server.md.</summary>
public sealed class DeveloperSwitches
{
    readonly World world;
    readonly Gate gate;

    internal DeveloperSwitches(World world, Gate gate)
    {
        this.world = world;
        this.gate = gate;
    }

    internal Tricks Tricks { get; } = new();

    /// <summary>The next answers of a path, given without "api/", fail, wait or get lost. Several tricks of one path follow one another.</summary>
    public void Next(string path, Trick trick, int value = 0, int times = 1) => Tricks.Add(path, trick, value, times);

    /// <summary>Every call answers 503, and the notice can be fetched.</summary>
    public void Maintenance(bool on, string message = "", int minutes = 60) => Run(() =>
        world.Maintenance = on ? new MaintenanceNotice(message, world.Clock.Now, world.Clock.Now.AddMinutes(minutes)) : null);

    public void MoveClock(TimeSpan by) => Run(() => world.Clock.Move(by));

    /// <param name="wallClock">Time of the server, UTC+9.</param>
    public void SetClock(DateTime wallClock) => Run(() => world.Clock.MoveTo(wallClock));

    /// <summary>Stops the clock, then moves it on with every call.</summary>
    public void StepClock(TimeSpan by) => Run(() => world.Clock.Step(by));

    public void RunClock() => Run(world.Clock.Run);

    /// <summary>The next rolls, each from 0 up to 1; after them the dice go on, from the seed if one is given.</summary>
    public void Dice(IEnumerable<double> values, int? seed = null) => Run(() => world.Dice.Load(values, seed));

    /// <summary>Pushes any event to everyone who is connected. Keys of the payload are numbers; it may hold maps and lists.</summary>
    public void Push(int space, int code, Dictionary<string, object?> payload) => Run(() =>
        world.Sockets.SendAll(new Push(space, code, PushMap.From(payload))));

    /// <summary>Closes every pushed channel with this code; 0 breaks it without a word.</summary>
    public void CloseSockets(int code) => Run(() => world.Sockets.CloseAll(code));

    /// <summary>Takes a player, human or not, out of his team.</summary>
    public void Leave(long userId) => Run(() => world.Society.Leave(userId));

    void Run(Action work) => Task.Run(() => gate.Run(() =>
    {
        work();
        return true;
    })).GetAwaiter().GetResult();
}
