/*
 * Answers which lasting effects are on and switches poison, healing and burn one at a time.
 * Nothing is stored here: Playing is worked out anew from signs, drugUse and charge whenever it is
 * asked.
 */
using System;

namespace Halvo;

/// <summary>The lasting kinds one by one.</summary>
public sealed partial class BattleEffecter
{
    /// <summary>
    /// One bit for each kind, so they can be combined: poison with a charge is 1 + 16 = 17.
    /// </summary>
    [Flags]
    public enum EffecterType { None = 0, DamageOverTime = 1, HealOverTime = 2, DrugUse = 4, Burn = 8, Charge = 16 }

    EffecterType Playing
    {
        get
        {
            var playing = EffecterType.None;
            if (signs.Contains(BattleStatusSigns.Kind.Poison)) playing = playing.Add(EffecterType.DamageOverTime);
            if (signs.Contains(BattleStatusSigns.Kind.Healing)) playing = playing.Add(EffecterType.HealOverTime);
            if (signs.Contains(BattleStatusSigns.Kind.Burn)) playing = playing.Add(EffecterType.Burn);
            // Drug use stops counting as soon as StopDrugUse is called, though its aura still
            // shrinks. A charge stopped by StopChargeForAttackWarning counts until its delay is
            // over.
            if (drugUse != null) playing = playing.Add(EffecterType.DrugUse);
            return charge != null ? playing.Add(EffecterType.Charge) : playing;
        }
    }

    /// <summary>Whether all of these go on.</summary>
    public bool IsPlaying(EffecterType type) => Playing.Contains(type);

    public void PlayDamageOverTime() => signs.Set(BattleStatusSigns.Kind.Poison, true);

    public void StopDamageOverTime() => signs.Set(BattleStatusSigns.Kind.Poison, false);

    public void PlayHealOverTime() => signs.Set(BattleStatusSigns.Kind.Healing, true);

    public void StopHealOverTime() => signs.Set(BattleStatusSigns.Kind.Healing, false);

    public void PlayBurn() => signs.Set(BattleStatusSigns.Kind.Burn, true);

    public void StopBurn() => signs.Set(BattleStatusSigns.Kind.Burn, false);
}
