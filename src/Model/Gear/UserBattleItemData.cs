/*
 * Describes a piece of gear the user owns, with its level, stats, passive slots and wearer. Its
 * kind is looked up through battleItemId, and limits such as the highest level come from that
 * kind's grade. The checks here decide whether it is new, maxed, sellable or unlocked, and
 * GetRecommendEvalValue turns it into a ranking number.
 */
using System;

namespace Halvo.Models.Data;

public class UserBattleItemData : IdentifiableLong, DateModifiedAudit
{
    public long id { get; set; }
    public DateTime createdAt { get; set; }
    public DateTime updatedAt { get; set; }
    public long userId { get; set; }
    public long equippedCharacterId { get; set; }  // 0 when none
    public int battleItemId { get; set; }
    public int level { get; set; }
    public int levelExperiencePoint { get; set; }
    public int? battleItemPassiveEffectSetId { get; set; }
    public int? passiveEffectLevelMasterId1 { get; set; }
    public int? passiveEffectLevelMasterId2 { get; set; }
    public int? passiveEffectLevelMasterId3 { get; set; }
    public int equipCost { get; set; }
    public int power { get; set; }
    public int technique { get; set; }
    public int defense { get; set; }

    private BattleItemGradeMasterData? _gradeMaster;

    public BattleItemData? battleItemData => BattleItemData.Get(battleItemId);

    /// <summary>
    /// Kept once found, so a later change of battleItemId does not reach it; a missing row is
    /// looked up again.
    /// </summary>
    public BattleItemGradeMasterData? GetBattleItemGradeMasterData() => _gradeMaster ??= battleItemData?.GetGradeMasterData();

    /// <summary>
    /// Gear created at 10:00 stops being new at 10:00 the next day. A creation time ahead of now
    /// also counts as new.
    /// </summary>
    public bool IsNew(DateTime now) => now - createdAt < TimeSpan.FromDays(1);

    public bool IsMaxLevel()
    {
        // Without a grade row the limit is 0, so gear of level 0 or more counts as maxed.
        var maxLevel = GetBattleItemGradeMasterData()?.maxLevel ?? 0;
        // A level above the limit is reported, yet the method still answers true.
        if (level > maxLevel)
            Debug.AssertFormat(false, "[BattleItemId:{0}]の所持レベルが最大レベルに超えている。レスポンス確認してください。現:[Lv.{1}], MAX: [Lv.{2}]",
                battleItemId, level, maxLevel);
        return level >= maxLevel;
    }

    public bool IsEquipped() => equippedCharacterId != 0;

    /// <summary>
    /// The pattern fails on null, so gear without a master row is not sellable.
    /// </summary>
    public bool IsSellable() => battleItemData is { isProtected: false } && !IsEquipped();

    /// <summary>
    /// Slots are numbered from 1; index 0 or 4 gives null.
    /// </summary>
    public int? GetPassiveEffectLevelMasterId(int index) => index switch
    {
        1 => passiveEffectLevelMasterId1,
        2 => passiveEffectLevelMasterId2,
        3 => passiveEffectLevelMasterId3,
        _ => null,
    };

    public PassiveEffectLevelMasterData? GetPassiveEffectLevelMasterData(int index) =>
        PassiveEffectLevelMasterData.Get(GetPassiveEffectLevelMasterId(index));

    /// <summary>
    /// Null and 0 both count as locked, since a comparison with null is false.
    /// </summary>
    public bool IsPassiveUnlocked(int index) => GetPassiveEffectLevelMasterId(index) > 0;

    /// <summary>What the search for recommended gear ranks by.</summary>
    public int GetRecommendEvalValue(float defenseRate, float powerRate, float techniqueRate)
    {
        // Defense 10, power 20 and technique 4 at rates 0.5, 0.25 and 0.25 give 11, scaled to
        // 1100; a passive value of 50 makes it 1150.
        var value = (defense * defenseRate + power * powerRate + technique * techniqueRate) * 100;
        for (var i = 1; i <= 3; i++)
            value += GetPassiveEffectLevelMasterData(i)?.recommendEvalValue ?? 0;
        // The cast cuts the fraction off instead of rounding.
        return (int)value;
    }

    /// <summary>
    /// Character 0 marks unequipped gear, so searching for it would match items nobody wears; it
    /// throws instead.
    /// </summary>
    public static UserBattleItemData? FindEquippedUserBattleItem(int battleItemId, long characterId) => characterId == 0
        ? throw new ArgumentException("0 はチェックできません")
        : MyUserData.Instance!.userBattleItems.Find(item => item.equippedCharacterId == characterId && item.battleItemId == battleItemId);
}
