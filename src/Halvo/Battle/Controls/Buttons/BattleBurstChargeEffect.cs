using System;
using Engine;

namespace Halvo;

/// <summary>A light has reached the chain and adds so much to it.</summary>
public sealed class BattleBurstChargeEffect : AfterEffectsAnimation
{
    [Layout] BattleSimpleNumber number = null!;

    public void Play(int chargeNumber, Action onEnd)
    {
        number.SetValue(chargeNumber);
        Play(onEnd);
    }
}
