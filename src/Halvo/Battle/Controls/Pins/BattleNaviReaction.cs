using System;
using Engine;

namespace Halvo;

/// <summary>A friend says that he goes there, and then his pin moves. He says so only now and then.</summary>
public sealed class BattleNaviReaction
{
    const double Interval = 3;
    const float Seconds = 0.76666665f;

    double _last;
    Tween? _late;

    /// <returns>False when he has spoken just now.</returns>
    public bool TryBegin(Action then)
    {
        if (Time.Now - _last <= Interval) return false;
        _last = Time.Now;
        _late = Tweens.Delay(Seconds, then);
        return true;
    }

    /// <summary>Something newer counts.</summary>
    public void Forget()
    {
        _late?.Kill();
        _late = null;
    }
}
