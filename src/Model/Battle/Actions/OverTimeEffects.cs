namespace Halvo.Models.Data;

public class DamageOverTimeEffectData
{
    [PackedKey(1)] public long battleCharacterId { get; set; }
    [PackedKey(2)] public int damage { get; set; }

    /// <summary>Local action numbers of these effects lie around it.</summary>
    public const int BASE_ACTION_NUMBER_OF_DOT = -20001;

    public DamageOverTimeEffectData()
    {
    }

    public DamageOverTimeEffectData(long battleCharacterId, int damage) => (this.battleCharacterId, this.damage) = (battleCharacterId, damage);
}

public class HealOverTimeEffectData
{
    [PackedKey(1)] public long battleCharacterId { get; set; }
    [PackedKey(2)] public int healHp { get; set; }

    /// <summary>Local action numbers of these effects lie around it.</summary>
    public const int BASE_ACTION_NUMBER_OF_HOT = -10001;

    public HealOverTimeEffectData()
    {
    }

    public HealOverTimeEffectData(long battleCharacterId, int healHp) => (this.battleCharacterId, this.healHp) = (battleCharacterId, healHp);
}

public class BurnEffectData
{
    [PackedKey(1)] public long battleCharacterId { get; set; }
    [PackedKey(2)] public int damage { get; set; }
}

public class NeutralizedSkillEffectData
{
    [PackedKey(1)] public BattleCharacter.SkillEffectType type { get; set; }
}

/// No record of the protocol contains it.
public class SpecialEffectData
{
    public enum Type { AttackPowerUp = 1, Covering = 2, CoveredBy = 3 }

    public Type type { get; set; }
    public ExtraData? extra { get; set; }
}

public class ExtraData
{
    public int? covering { get; set; }
    public int? coveredBy { get; set; }
    public int? coveredUserId { get; set; }
}
