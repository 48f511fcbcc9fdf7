using Engine;

namespace Halvo.Models.Data;

public class BattleCharacterSkillEffectData
{
    [JsonIgnore] public bool? isExpirated { get; set; }  // local: the move seal of a MoveStopped effect has run out
    public BattleCharacter.SkillEffectType type { get; set; }
    public long? coveringBattleCharacterId { get; set; }
    public long? coveredByBattleCharacterId { get; set; }
    public string shortEffectDescription { get; set; }
    public int? remainingCount { get; set; }
    public int? remainingTurn { get; set; }
    public int? movingRangeExpandLengthX { get; set; }

    private SkillEffectTypeMasterData? _effectTypeMaster;

    public SkillEffectTypeMasterData? effectTypeMaster => _effectTypeMaster ??= SkillEffectTypeMasterData.FindByEffectType(type);

    public static BattleCharacterSkillEffectData Create(BattleCharacter.SkillEffectType type) => new() { type = type };
}
