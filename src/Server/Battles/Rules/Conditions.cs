using Halvo.Models.Data;
using Effect = Halvo.Models.Data.BattleCharacter.SkillEffectType;

namespace Halvo.Server;

static class Conditions
{
    public static bool IsGood(Effect type) => type is >= Effect.AttackBuff and < Effect.AttackDebuff
        or Effect.Counter or Effect.Covering or Effect.Covered or Effect.HealOverTime;

    /// <summary>Whether a removal of that kind takes it.</summary>
    public static bool Is(Effect type, Effect removal) => removal switch
    {
        Effect.NeutralizePositive => IsGood(type),
        Effect.NeutralizeNegative => !IsGood(type),
        _ => true,
    };

    /// <summary>The passive effect that keeps it away.</summary>
    public static PassiveEffect.Type? Guard(Effect type) => type is Effect.PowerDebuff or Effect.TechniqueDebuff or Effect.DefenseDebuff
        or Effect.MoveCoolTimeShorteningDebuff or Effect.DamageOverTime or Effect.MoveStopped or Effect.Burn ? type.ToPassiveEffectType() : null;
}
