using System.Collections.Generic;

namespace Halvo.Models.Data;

public class OrderCleanupInfoData
{
    [PackedKey(1)] public List<DamageOverTimeEffectData> damageOverTimeEffects { get; set; }
    [PackedKey(2)] public List<HealOverTimeEffectData> healOverTimeEffects { get; set; }
    [PackedKey(3)] public List<string> releasedEffectDescriptions { get; set; }
}
