/*
 * Holds the state of one fighter, built either from a player's battle data or from the data of a
 * quest enemy. Both constructors fill in what stays fixed, let Update take in the changing values,
 * and build the set of item asset ids that display lookups read later. Properties without a setter
 * keep their constructor value for good; those with a private setter can be changed only from
 * inside this class. The order sequence is not stored here but asked of the team, so the two
 * cannot differ.
 */
using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>One fighter as the client mirrors it. Only results of the server change it.</summary>
public sealed partial class BattleCoreCharacter : IComparable<BattleCoreCharacter>, IHalvoAvatarRenderingData, IBattleCharacterState
{
    public enum ThemeColor { AllyRed = 0, AllyBlue = 1, SelfYellow = 2, None = 3 }

    readonly ItemAssetBundleIdSet _itemAssetBundleIdSet;

    /// <summary>
    /// Leaves the quest-only properties at their defaults: enemyMasterId stays null, dropCoin and
    /// dropCommonSoul stay 0.
    /// </summary>
    public BattleCoreCharacter(BattleCharacterData data, BattleTeam team, bool hideGears)
    {
        (id, userId, name, availableSkills, isLeader, this.team) = (data.id, data.userId, data.name, data.availableSkills, data.isLeader, team);
        (isAi, knockedOutAt, status, isDummyUser) = (data.isAIModeOn, data.knockedOutAt, data.status, data.isDummy);
        // Runs before npc, avatarMaster, level and the asset id set are assigned, so Update must
        // not rely on them during construction.
        Update(data);
        (talkTargetBattleCharacterId, talkTargetSquareX, talkTargetSquareY) = (data.talkTargetBattleCharacterId, data.talkTargetSquareX, data.talkTargetSquareY);
        var master = data.characterMaster;
        (npc, avatarMaster, level, jobName) = (master?.npc, master?.avatarMaster, data.level, master?.job?.name ?? "");
        _itemAssetBundleIdSet = new ItemAssetBundleIdSet(master, data, hideGears);
        // Null counts as not handicapped, just like false, and handicapInfo then stays null. Code
        // added below this line would run for handicapped fighters only. For those the four base
        // values must be present, because reading Value of an absent one throws.
        if (data.isHandicapped != true) return;
        handicapInfo = new BattleHandicapInfo
        {
            hp = data.maxHp, defense = data.defense, power = data.power, technique = data.technique,
            baseHp = data.baseHp!.Value, baseDefense = data.baseDefense!.Value, basePower = data.basePower!.Value, baseTechnique = data.baseTechnique!.Value,
        };
    }

    /// <summary>
    /// A quest enemy belongs to no user: userId and handicapInfo stay null, level stays 0 and
    /// isDummyUser stays false, since none of them can be set after construction. A missing master
    /// gives an empty name and no enemyMasterId instead of an exception.
    /// </summary>
    public BattleCoreCharacter(QuestEnemyData data, BattleTeam team)
    {
        var master = data.enemyMaster;
        (id, name, isLeader, this.team, status) = (data.id, master?.name ?? "", data.isLeader, team, data.status);
        Update(data);
        (npc, avatarMaster, jobName, enemyMasterId) = (master?.npc, master?.avatarMaster, "", master?.id);
        _itemAssetBundleIdSet = new ItemAssetBundleIdSet(master);
        (dropCoin, dropCommonSoul, dropItemType) = (data.dropCoin, data.dropCommonSoul, data.dropItemType);
    }

    public long id { get; }
    public long? userId { get; }
    public int maxHp { get; private set; }
    public string name { get; private set; }
    /// <summary>
    /// Three-valued: test it with == true, since null is neither leader nor follower.
    /// </summary>
    public bool? isLeader { get; }
    public BattleTeam team { get; }
    public ThemeColor themeColor { get; private set; } = ThemeColor.None;
    public int hp { get; private set; }
    public int ap { get; private set; }
    public int barrier { get; private set; }
    public IntVector2 position { get; private set; }
    /// <summary>
    /// Readers get the list itself, not a copy, so they must not change it. The setter can also put
    /// another list in its place, so ask again rather than keep the reference.
    /// </summary>
    public List<BattleCharacterSkillEffectData> skillEffects { get; private set; } = [];
    public List<PassiveEffectData> passiveEffects { get; private set; } = [];
    public BattleCharacter.Status status { get; private set; }
    public DateTime? knockedOutAt { get; private set; }
    /// <summary>Counted from the start of the running order; absent before the first move in it.</summary>
    public int? lastMovedSecond { get; private set; }
    public float moveCoolTime { get; private set; }
    public float initialMoveCoolTime { get; private set; }
    public float initialMoveStopTime { get; private set; }
    public List<BattleCharacterSkillData>? availableSkills { get; private set; }
    public bool isAi { get; private set; }
    public bool isDummyUser { get; }
    public bool isActionPausedForTutorial { get; private set; }
    public bool hasRequestedBurstInCurrentOrder { get; private set; }
    /// <summary>The boss rages.</summary>
    public bool isBuchikire { get; private set; }
    public long? talkTargetBattleCharacterId { get; private set; }
    public int? talkTargetSquareX { get; private set; }
    public int? talkTargetSquareY { get; private set; }
    public Action? onNavigationSet { get; set; }
    public int level { get; }
    public string jobName { get; }
    public int dropCoin { get; }
    public int dropCommonSoul { get; }
    public Battle.DropItemType dropItemType { get; }
    public NpcData? npc { get; }
    /// <summary>Only enemies of quests have one.</summary>
    public long? enemyMasterId { get; }
    public AvatarMasterData? avatarMaster { get; }
    public BattleHandicapInfo? handicapInfo { get; }
    /// <summary>What a quest enemy has announced, and in which turn.</summary>
    public SkillData? attackWarningSkill { get; private set; }
    public int attackWarnedTurn { get; private set; }

    public Battle.OrderSequence orderSequence => team.orderSequence;

    /// <summary>
    /// Sorts by ascending id, with null before everybody. Equal ids compare as 0, so a sorted set
    /// would keep only one of two such fighters.
    /// </summary>
    public int CompareTo(BattleCoreCharacter? other) => other is null ? 1 : id.CompareTo(other.id);

    /// <summary>
    /// Answers from the set built in the constructor; the field is readonly, so a later Update
    /// cannot exchange that set.
    /// </summary>
    public int GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType categoryType) => _itemAssetBundleIdSet.Get(categoryType);

    /// <summary>
    /// True as soon as one effect has any of the given types. Without types, or without effects,
    /// the answer is false.
    /// </summary>
    public bool AnySkillEffects(params ReadOnlySpan<BattleCharacter.SkillEffectType> types)
    {
        foreach (var effect in skillEffects)
            if (types.Contains(effect.type)) return true;
        return false;
    }
}
