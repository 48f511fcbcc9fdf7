using System.Collections.Generic;

namespace Halvo.Models.Data;

public class OrderCleanupInfoData
{
    public List<DamageOverTimeEffectData> damageOverTimeEffects { get; set; }
    public List<HealOverTimeEffectData> healOverTimeEffects { get; set; }
    public List<string> releasedEffectDescriptions { get; set; }
}
