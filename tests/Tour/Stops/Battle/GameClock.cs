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

    public static void Start(Visitor visitor)
    {
        var clock = new SceneObject("GameClock").Add<GameClock>();
        World.KeepAlive(clock.Object);
        clock.server = visitor.Game!.Server!.Developer;
        clock.server.StepClock(TimeSpan.Zero);
        var ahead = DateTimeUtil.UtcNow - DateTime.UtcNow;
        DateTimeUtil.DeviceClock = () => clock.now;
        DateTimeUtil.SetStandardTime(DateTime.UtcNow + ahead);
    }

    protected override void OnUpdate()
    {
        var step = TimeSpan.FromSeconds(Time.UnscaledDelta);
        now += step;
        server.StepClock(step);
    }
}
