/*
 * Resolves how a character or an enemy is drawn, from master rows and gear. A character master,
 * where there is one, decides the figure and the NPC; otherwise the enemy named in the constructor
 * does. Gear is then chosen slot by slot, with separate rules for the two.
 */
using System;

namespace Halvo.Models.Data;

/// <summary>What is needed to draw a character in its gear.</summary>
public class CharacterAvatarData : CharacterMinimumData, IHalvoAvatarRenderingData
{
    public EquippedBattleItemData? equippedBattleItem { get; set; }
    public EquippedVisualBattleItemData? equippedVisualBattleItem { get; set; }

    /// <summary>
    /// Marks a record without an enemy. It is -2147483647, so the check for ids below 1 covers it
    /// too.
    /// </summary>
    public const int UndefinedIntValue = -int.MaxValue;

    /// <summary>
    /// Can be set only through the long constructor; the parameterless one leaves the record
    /// without an enemy.
    /// </summary>
    private readonly long _enemyMasterId = UndefinedIntValue;
    private EnemyMasterData? _enemyMaster;

    public CharacterAvatarData()
    {
    }

    /// <param name="enemyMasterId">Names the enemy that the record stands for.</param>
    public CharacterAvatarData(long id, long userId, int characterMasterId, int level, EquippedBattleItemData? equippedBattleItem,
        EquippedVisualBattleItemData? equippedVisualBattleItem, long enemyMasterId = UndefinedIntValue)
        : base(id, userId, characterMasterId, level)
    {
        this.equippedBattleItem = equippedBattleItem;
        this.equippedVisualBattleItem = equippedVisualBattleItem;
        _enemyMasterId = enemyMasterId;
    }

    /// <summary>
    /// Ids below 1 give null without a lookup. A found row is kept, while null is worked out again
    /// on each read.
    /// </summary>
    public EnemyMasterData? enemyMaster => _enemyMaster ??= _enemyMasterId < 1 ? null : EnemyMasterData.Get(_enemyMasterId);

    /// <summary>
    /// Falls back to the enemy only when there is no character master, not when that master lacks
    /// an avatar.
    /// </summary>
    public AvatarMasterData? avatarMaster => characterMaster is { } master ? master.avatarMaster : enemyMaster?.avatarMaster;

    public NpcData? npc => characterMaster is { } master ? master.npc : enemyMaster?.npc;

    /// <summary>The gear whose picture is drawn in a slot.</summary>
    public int GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType categoryType)
    {
        // An enemy has no gear to fall back on: it needs visual gear in this slot, or the call
        // throws.
        if (characterMaster is not { } master)
            return _enemyMasterId != UndefinedIntValue && equippedVisualBattleItem?.GetBattleItemId(categoryType) is { } look
                ? look
                : throw new InvalidOperationException("敵ではない、あるいは見た目装備は見つかりませんでした。");

        // In a changeable slot visual gear wins over equipped gear: with no visual item and item
        // 57 equipped, the result is 57. In a fixed slot both are passed over for the initial
        // gear.
        if (master.canChangeVisuals?.Find(slot => slot.categoryType == categoryType) is { canChange: true }
            && (equippedVisualBattleItem?.GetBattleItemId(categoryType) ?? equippedBattleItem?.GetBattleItemId(categoryType)) is { } worn)
            return worn;
        if (master.initialBattleItems?.Find(slot => slot.categoryType == categoryType) is { } initial)
            return initial.battleItemId;
        // Reached when neither worn nor initial gear fits the slot; the caller gets 0 after the
        // logged error, not an exception.
        Debug.LogError("初期装備の設定されていないキャラクターが存在しています");
        return 0;
    }
}
