/*
 * Shows one skill card of a member and opens its details on a tap. Setup can be called repeatedly:
 * the first call creates the card object, later ones reuse it, and a null card hides it together
 * with the gauge.
 */
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A card of a member, which explains itself when it is tapped.</summary>
public sealed class BattleLoadingCard : BaseScript, IUiComponent
{
    [Layout] SceneObject root = null!;
    [Layout] HalvoSkillCardBase cardTemplate = null!;
    [Layout] SkillCardEnhanceGauge? gauge = null;

    HalvoSkillCardBase? _cardInstance;
    SkillCardData? _cardData;
    CharacterNormalData? _character;

    public void Setup(CharacterNormalData? character, SkillCardData? skillCard)
    {
        (_character, _cardData) = (character, skillCard);
        _cardInstance ??= SceneObject.Instantiate(cardTemplate, root);
        _cardInstance.Object.Active = skillCard != null;
        if (gauge != null) gauge.Object.Active = skillCard != null;
        // Comes after the hiding, since an empty place needs nothing more and the lines below read
        // the card.
        if (skillCard == null) return;
        _cardInstance.UpdateLayout(skillCard.skillMasterData!, rarityStarVisible: true);
        _cardInstance.UpdateSkillValue(skillCard.skillValueType, skillCard.GetSkillValueForDisplay(character?.characterMaster));
        if (gauge != null)
        {
            gauge.Setup(skillCard, SkillCardEnhanceGaugeBase.TextType.Progress, 0);
            gauge.ChangeTextType(SkillCardEnhanceGaugeBase.TextType.Level);
        }
        _cardInstance.SetLight(skillCard.IsCharaBonusEnabled(character));
    }

    [Layout]
    public void OnClickCard()
    {
        // Setup stores null for an empty place, so a tap there does nothing. Otherwise the popup
        // opens with detaching, enhancing and equipping disabled.
        if (_cardData != null)
            SkillCardDetailPopupScene.Open(sceneManager, new SkillCardDetailPopupScene.Param { skillCardData = _cardData, character = _character, disableDetach = true, disableEnhance = true, disableEquip = true });
    }
}
