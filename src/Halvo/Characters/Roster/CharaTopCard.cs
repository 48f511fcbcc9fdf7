using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A place for one card. A tap explains the card.</summary>
public sealed class CharaTopCard : BaseScript, IUiComponent
{
    [Layout] SceneObject root = null!;
    [Layout] HalvoSkillCardBase cardPrefab = null!;
    [Layout] SceneObject? empty = null;
    [Layout] SkillCardEnhanceGaugeBase? gauge = null;
    [Layout] ButtonBase button = null!;

    HalvoSkillCardBase? card;
    bool disableDetach;

    public SkillCardData? cardData { get; private set; }

    /// <param name="skillCard">Null leaves the place empty.</param>
    /// <param name="disableDetach">The card cannot be taken out of its deck from here.</param>
    /// <param name="cardUpdateDelayFrameCount">Spreads the work of many cards over some frames.</param>
    public void Setup(SkillCardData? skillCard, bool disableDetach, int cardUpdateDelayFrameCount)
    {
        (cardData, this.disableDetach) = (skillCard, disableDetach);
        var skill = skillCard?.skillMasterData;
        root.Active = skill != null;
        if (empty != null) empty.Active = skill == null;
        button.SetInteractable(skill != null);
        if (gauge != null) gauge.Object.Active = skill != null;
        if (skill == null) return;
        if (card == null)
        {
            card = SceneObject.Instantiate(cardPrefab, root);
            (card.Placement.LocalPosition, card.Placement.LocalScale) = (Vector3.Zero, Vector3.One);
        }
        card.UpdateLayoutLater(skill, cardUpdateDelayFrameCount);
        card.UpdateSkillValue(skillCard!.skillValueType, skillCard.GetSkillValueForDisplay(skillCard.equippedCharacterId));
        card.SetLight(skillCard.IsCharaBonusEnabled());
        gauge?.Setup(skillCard, SkillCardEnhanceGaugeBase.TextType.Progress, 0);
    }

    public void ChangeTextType(SkillCardEnhanceGaugeBase.TextType textType)
    {
        if (cardData != null) gauge?.ChangeTextType(textType);
    }

    [Layout]
    public void OnClickCard()
    {
        if (cardData is not { } shown) return;
        SkillCardDetailPopupScene.Open(sceneManager, new SkillCardDetailPopupScene.Param
        {
            skillData = shown.skillMasterData,
            skillCardData = shown,
            disableDetach = disableDetach,
            character = MyUserData.Instance!.GetCharacterFromId(shown.equippedCharacterId),
            onChange = () => Setup(MyUserData.Instance!.skillCards.Find(owned => owned.id == shown.id), disableDetach, 0),
        });
    }
}
