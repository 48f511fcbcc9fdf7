/*
 * Describes one effect lying on a fighter, with its remaining count or turns and a lookup of its
 * master data by type.
 */
using Engine;

namespace Halvo.Models.Data;

public class BattleCharacterSkillEffectData
{
    /// <summary>
    /// Kept out of JSON and without a PackedKey. AnySkillEffects does not look at it, so callers
    /// for whom expiry matters must check it themselves.
    /// </summary>
    [JsonIgnore] public bool? isExpirated { get; set; }  // local: the move seal of a MoveStopped effect has run out
    [PackedKey(1)] public BattleCharacter.SkillEffectType type { get; set; }
    [PackedKey(2)] public long? coveringBattleCharacterId { get; set; }
    [PackedKey(3)] public long? coveredByBattleCharacterId { get; set; }
    [PackedKey(4)] public string shortEffectDescription { get; set; }
    [PackedKey(5)] public int? remainingCount { get; set; }
    [PackedKey(6)] public int? remainingTurn { get; set; }
    [PackedKey(7)] public int? movingRangeExpandLengthX { get; set; }

    private SkillEffectTypeMasterData? _effectTypeMaster;

    public SkillEffectTypeMasterData? effectTypeMaster => _effectTypeMaster ??= SkillEffectTypeMasterData.FindByEffectType(type);

    /// <summary>
    /// Sets the type alone; the description, counts and covering ids stay null.
    /// </summary>
    public static BattleCharacterSkillEffectData Create(BattleCharacter.SkillEffectType type) => new() { type = type };
}
