using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A card of the player in a list, with what it has gathered for its next level.</summary>
public sealed class SkillCardListItemParam
{
    SkillCardData _cardData = null!;

    /// <param name="cardData">The card.</param>
    /// <param name="edittingCharacterMaster">Whose deck is being edited; null in other lists.</param>
    /// <param name="dummyRoot">Holds the faces that rows give back.</param>
    public SkillCardListItemParam(SkillCardData cardData, CharacterMasterData? edittingCharacterMaster, UiRect? dummyRoot)
    {
        this.cardData = cardData;
        (this.edittingCharacterMaster, this.dummyRoot) = (edittingCharacterMaster, dummyRoot);
    }

    /// <summary>The same card for another list; it counts as unused there.</summary>
    public SkillCardListItemParam(SkillCardListItemParam param, UiRect? dummyRoot) : this(param.cardData, param.edittingCharacterMaster, dummyRoot)
    {
    }

    /// <summary>Shown grey.</summary>
    public bool isUse { get; set; }

    public SkillCardData cardData
    {
        get => _cardData;
        set
        {
            _cardData = value;
            UpdateCardDetails();
        }
    }

    /// <summary>Copies beyond what the card's level asked for.</summary>
    public int remainCardNum { get; private set; }

    /// <summary>Copies from this level to the next one; 0 at the highest.</summary>
    public int requireCardNum { get; private set; }

    public CharacterMasterData? edittingCharacterMaster { get; }

    public UiRect? dummyRoot { get; }

    public long id => cardData.id;

    public long userId => cardData.userId;

    public int skillId => cardData.skillId;

    public int skillLevel => cardData.skillLevel;

    public DateTime updatedAt => cardData.updatedAt;

    /// <summary>0 when nobody has it.</summary>
    public long equippedCharacterId => cardData.equippedCharacterId;

    public int? totalGotCount => cardData.totalGotCount;

    public SkillData? skillMasterData => SkillData.Get(skillId);

    public SkillEffectMasterData? skillEffectMasterData => SkillEffectMasterData.Find(skillId, skillLevel);

    public bool IsNew(DateTime now) => cardData.IsNew(now);

    public void UpdateCardDetails()
    {
        var step = SkillCardStep.Of(cardData);
        (remainCardNum, requireCardNum) = step.next == null ? (0, 0) : (step.CountGathered(cardData.totalGotCount ?? 0), step.requiredCards);
    }
}
