using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A card in a list; what it needs for its next level is missing.</summary>
public sealed class SkillCardListItemParam(SkillCardData cardData, CharacterMasterData? edittingCharacterMaster, UiRect? dummyRoot)
{
    public SkillCardData cardData { get; set; } = cardData;
    public CharacterMasterData? edittingCharacterMaster { get; } = edittingCharacterMaster;
    public UiRect? dummyRoot { get; } = dummyRoot;
    public bool isUse { get; set; }
    public int skillId => cardData.skillId;
    public long equippedCharacterId => cardData.equippedCharacterId;
    public SkillData? skillMasterData => cardData.skillMasterData;

    public bool IsNew(DateTime now) => cardData.IsNew(now);

    public void UpdateCardDetails()
    {
    }
}
