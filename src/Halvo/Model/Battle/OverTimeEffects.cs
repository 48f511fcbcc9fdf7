/*
 * Carries battle effect results as plain values without logic. In the damage, heal and burn
 * records, battleCharacterId ties the amount to the character it applies to.
 */
namespace Halvo.Models.Data;

public partial class DamageOverTimeEffectData
{
    public long battleCharacterId { get; set; }
    public int damage { get; set; }
}

public partial class HealOverTimeEffectData
{
    public long battleCharacterId { get; set; }
    public int healHp { get; set; }
}

public partial class BurnEffectData
{
    public long battleCharacterId { get; set; }
    public int damage { get; set; }
}

public partial class NeutralizedSkillEffectData
{
    public BattleCharacter.SkillEffectType type { get; set; }
}

/// No record of the protocol contains it.
public partial class SpecialEffectData
{
    public enum Type { AttackPowerUp = 1, Covering = 2, CoveredBy = 3 }

    public Type type { get; set; }
    /// <summary>
    /// May be null, so check it before reading the covering ids.
    /// </summary>
    public ExtraData? extra { get; set; }
}

public class ExtraData
{
    /// <summary>
    /// These ids are nullable one by one; test the one you need, not just the object.
    /// </summary>
    public int? covering { get; set; }
    public int? coveredBy { get; set; }
    public int? coveredUserId { get; set; }
}
