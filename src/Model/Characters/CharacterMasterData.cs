/*
 * Static description of a playable character, with links to other master tables kept as plain ids.
 * Each linked row is looked up by its id on first access and then kept in a private field. A
 * lookup that finds nothing stores null, so the next access tries again.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class CharacterMasterData : MasterRow<CharacterMasterData>, BattlePlayerMaster
{
    public int npcId { get; set; }
    public int movingRangeId { get; set; }
    public float healHpCorrectionRatio { get; set; }
    public float giveDamageCorrectionRatio { get; set; }
    public int avatarMasterId { get; set; }
    public int jobId { get; set; }
    public List<CharacterInitialBattleItemData> initialBattleItems { get; set; }
    public List<CanChangeVisualData> canChangeVisuals { get; set; }
    public int moveCoolTimeMs { get; set; }
    public int storySortOrder { get; set; }
    public float defenseRate { get; set; }

    private AvatarMasterData? _avatarMaster;
    private JobData? _job;
    private MovingRangeData? _movingRange;
    private NpcData? _npc;

    /// <summary>
    /// Once a row is cached, assigning a new id does not replace it, so set the ids before the
    /// first read.
    /// </summary>
    public AvatarMasterData? avatarMaster => _avatarMaster ??= AvatarMasterData.Get(avatarMasterId);
    public JobData? job => _job ??= JobData.Get(jobId);
    public MovingRangeData? movingRange => _movingRange ??= MovingRangeData.Get(movingRangeId);
    public NpcData? npc => _npc ??= NpcData.Get(npcId);

    /// <summary>
    /// The middle label needs exactly 7200 ms: 7199 gives はやい and 7201 gives おそい.
    /// </summary>
    public string MoveCoolTimeDisplayString() => moveCoolTimeMs switch
    {
        < 7200 => "はやい",
        7200 => "ふつう",
        _ => "おそい",
    };
}

public class CharacterInitialBattleItemData
{
    public BattleItem.CategoryType categoryType { get; set; }
    public int battleItemId { get; set; }
}
