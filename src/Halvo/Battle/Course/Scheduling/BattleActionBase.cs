using System;

namespace Halvo;

/// <summary>One piece of a result, played on one actor.</summary>
public abstract class BattleActionBase(BattleGamePlayer player) : IDisposable
{
    public enum State { Idle = 0, Playing = 1, End = 2 }

    public delegate void OnEnd();

    public BattleGamePlayer player { get; } = player;

    public State state { get; protected set; }

    public abstract void Play();

    public abstract void Dispose();
}
