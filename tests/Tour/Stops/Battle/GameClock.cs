using System;
using Ardun.Util;
using Engine;
using Halvo.Server;
using World = Engine.World;

namespace Tour.Stops.Battle;

/// <summary>Server and device go by the game's time, however quickly the frames follow each other.</summary>
sealed class GameClock : Component
{
    DeveloperSwitches server = null!;
    DateTime now = DateTime.UtcNow;

    /// <param name="passed">Game time that the player spent before, in a program that has ended since.</param>
    public static GameClock Start(Visitor visitor, TimeSpan passed = default)
    {
        var clock = new SceneObject("GameClock").Add<GameClock>();
        World.KeepAlive(clock.Object);
        clock.now += passed;
        clock.server = visitor.Game!.Server!.Developer;
        clock.server.StepClock(passed);
        var ahead = DateTimeUtil.UtcNow - DateTime.UtcNow;
        DateTimeUtil.DeviceClock = () => clock.now;
        DateTimeUtil.SetStandardTime(clock.now + ahead);
        return clock;
    }

    /// <summary>The program would learn of a turned clock from its next answer; until then it shows the old time.</summary>
    public static void Tell(Visitor visitor)
    {
        var server = visitor.Game!.Server!;
        DateTimeUtil.SetStandardTime(DateTime.UnixEpoch.AddSeconds(server.Developer.Run(() => server.World.Clock.UnixSeconds)));
    }

    /// <summary>How far it is ahead of real life.</summary>
    public TimeSpan Ahead => now - DateTime.UtcNow;

    protected override void OnUpdate()
    {
        var step = TimeSpan.FromSeconds(Time.UnscaledDelta);
        now += step;
        server.StepClock(step);
    }
}
