/*
 * Keeps the stored state of one owned skill and joins it with master data and the player's own
 * state. The skill row, the level rows and the bonus row are kept once found, so skillId must be
 * set before they are first read. Level questions go through FindLevel. Value questions run from a
 * character id through Holder and the overloads down to the master row, where GetValueInHands
 * applies the healing ratio.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>A skill that the player owns.</summary>
public class SkillCardData : IdentifiableLong, DateModifiedAudit
{
    public long id { get; set; }
    public DateTime createdAt { get; set; }
    public DateTime updatedAt { get; set; }
    public long userId { get; set; }
    public long equippedCharacterId { get; set; }  // 0 when none
    public int skillId { get; set; }
    public int skillLevel { get; set; }
    public Skill.ValueType skillValueType { get; set; }
    public int? skillValue { get; set; }  // for the bonus character
    public int? skillValueBase { get; set; }  // for every other character
    public int? totalGotCount { get; set; }
    public SkillEffectForDisplayData? effectedSkillEffectForDisplay { get; set; }

    private SkillData? _skillMasterData;
    private List<SkillLevelMasterData>? _skillLevelMasters;
    private SkillCharacterBonusMasterData? _skillCharacterBonus;

    public SkillData? skillMasterData => _skillMasterData ??= SkillData.Get(skillId);

    public List<SkillLevelMasterData>? skillLevelMasters =>
        _skillLevelMasters ??= MasterData.GetSkillLevelMasterDatas(skillMasterData?.rarity, skillMasterData?.classType);

    /// <summary>
    /// Looked up on each read, unlike the rows kept in fields, so it follows a change of
    /// skillLevel.
    /// </summary>
    public SkillEffectMasterData? skillEffectMasterData => SkillEffectMasterData.Find(skillId, skillLevel);

    public SkillCharacterBonusMasterData? skillCharacterBonus => _skillCharacterBonus ??= SkillCharacterBonusMasterData.Get(skillId);

    /// <summary>
    /// The limit is exclusive: a card made exactly 24 hours ago is no longer new.
    /// </summary>
    public bool IsNew(DateTime now) => now - createdAt < TimeSpan.FromDays(1);

    /// <summary>Shows an equip or a detach before the server answers.</summary>
    public void SetEquippedCharacterId(long id) => equippedCharacterId = id;

    /// <summary>Copies collected beyond what the card's level asked for.</summary>
    public int GetCurrentCount() => totalGotCount is { } total ? total - (FindLevel(skillLevel)?.requiredTotalSkillCardCount ?? 0) : 0;

    /// <summary>
    /// Coins and souls are priced in the current level's row, while the number of cards is asked
    /// for by the next level's row, so both must exist. At the top level there is no next row and
    /// the answer is false.
    /// </summary>
    public bool GetCanLevelUpToNextLevel()
    {
        if (FindLevel(skillLevel) is not { } current || FindLevel(skillLevel + 1) is not { } next || totalGotCount is not { } total)
            return false;
        var player = MyUserData.Instance!;
        // A soul that the player has no entry for counts as 0, so a positive price in it refuses.
        // An empty price list passes.
        return player.user.coin >= current.requiredCoinToNextLevel && total >= next.requiredTotalSkillCardCount
            && current.requiredSoulToNextLevelInfo.TrueForAll(price =>
                (player.userSouls.Find(soul => soul.soulId == price.soulId)?.havingAmount ?? 0) >= price.requiredAmount);
    }

    private SkillLevelMasterData? FindLevel(int level) => skillLevelMasters?.Find(row => row.level == level);

    // What a card is worth in the hands of a character.

    /// <summary>Whether the card suits the character that holds it.</summary>
    public bool IsCharaBonusEnabled() => IsCharaBonusEnabled(Holder(equippedCharacterId));

    public bool IsCharaBonusEnabled(CharacterNormalData? character) => IsBonusOf(character?.characterMasterId);

    public bool IsCharaBonusEnabled(CharacterMasterData? characterMaster) => IsBonusOf(characterMaster?.id);

    /// <summary>
    /// The parameter hides the property of the same name: null asks for the value without a holder,
    /// not for the card's own holder.
    /// </summary>
    public int? GetSkillValueForDisplay(long? equippedCharacterId) =>
        equippedCharacterId is { } id ? GetSkillValueForDisplay(Holder(id)) : skillValueBase;

    public int? GetSkillValueForDisplay(CharacterNormalData? character) =>
        character is null ? skillValueBase : GetSkillValueForDisplay(character.characterMaster);

    public int? GetSkillValueForDisplay(CharacterMasterData? characterMaster)
    {
        if (skillValue is not { } bonusValue || skillValueBase is not { } baseValue)
            return null;
        if (characterMaster is null)
            return baseValue;
        return GetValueInHands(skillValueType, IsCharaBonusEnabled(characterMaster) ? bonusValue : baseValue, characterMaster.healHpCorrectionRatio);
    }

    /// <summary>The number on the card of somebody who heals better, or worse, than others.</summary>
    public static int GetValueInHands(Skill.ValueType type, int value, float healRatio) =>
        type == Skill.ValueType.Heal ? (int)MathF.Round(value * healRatio) : value;

    /// <summary>
    /// Without a bonus row, or with a null id, this is false, so a card that nobody holds gets no
    /// bonus.
    /// </summary>
    private bool IsBonusOf(int? characterMasterId) => skillCharacterBonus is { } bonus && bonus.characterMasterId == characterMasterId;

    private static CharacterLargeData? Holder(long characterId) => MyUserData.Instance?.GetCharacterFromId(characterId);
}
