/*
 * Works out which number a card shows for a character. The overloads narrow step by step: an id is
 * turned into the player's character by Holder, a character into its master row, and the master
 * overload picks the bonus or the base value. Where no character is found, skillValueBase is the
 * answer.
 */
using System;

namespace Halvo.Models.Data;

/// <summary>What a card is worth in the hands of a character.</summary>
public partial class SkillCardData
{
    /// <summary>Whether the card suits the character that holds it.</summary>
    public bool IsCharaBonusEnabled() => IsCharaBonusEnabled(Holder(equippedCharacterId));

    public bool IsCharaBonusEnabled(CharacterNormalData? character) => IsBonusOf(character?.characterMasterId);

    public bool IsCharaBonusEnabled(CharacterMasterData? characterMaster) => IsBonusOf(characterMaster?.id);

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
        var value = IsCharaBonusEnabled(characterMaster) ? bonusValue : baseValue;
        // Only healing is scaled and rounded, and halves go to the even number: 15 at a ratio of
        // 1.5 is 22.5 and shows as 22.
        return skillValueType == Skill.ValueType.Heal ? (int)MathF.Round(value * characterMaster.healHpCorrectionRatio) : value;
    }

    private bool IsBonusOf(int? characterMasterId) => skillCharacterBonus is { } bonus && bonus.characterMasterId == characterMasterId;

    private static CharacterLargeData? Holder(long characterId) => MyUserData.Instance?.GetCharacterFromId(characterId);
}
