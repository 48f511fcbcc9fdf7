using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A card of the shop: the player's own copy if there is one, else the card as it comes.</summary>
public sealed class CollectionCard : BaseScript, IUiComponent
{
    [Layout] HalvoSkillCardBase skillCard = null!;
    [Layout] SkillCardEnhanceGauge? _gauge = null;
    [Layout] SceneObject? notOwned = null;

    CollectionCardData? _collectionData;
    bool _disableDetach;

    SkillCardData? Owned => MyUserData.Instance!.skillCards.Find(card => card.skillId == _collectionData!.skillId);

    public void Setup(CollectionCardData collectionData, bool disableDetach)
    {
        (_collectionData, _disableDetach) = (collectionData, disableDetach);
        skillCard.UpdateLayout(collectionData.skillMasterData!, rarityStarVisible: true);
        var owned = Owned;
        if (notOwned != null) notOwned.Active = owned == null;
        if (_gauge != null) _gauge.Object.Active = owned != null;
        skillCard.SetLight(owned?.IsCharaBonusEnabled() == true);
        if (owned == null)
        {
            skillCard.UpdateSkillValue(collectionData.skillValueType, collectionData.skillValue);
            return;
        }
        skillCard.UpdateSkillValue(owned.skillValueType, owned.GetSkillValueForDisplay(owned.equippedCharacterId));
        _gauge?.Setup(owned, SkillCardEnhanceGaugeBase.TextType.Progress, 0);
    }

    [Layout]
    public void OnClickCard()
    {
        if (_collectionData is not { } card) return;
        SkillCardDetailPopupScene.Open(sceneManager, Owned is { } owned
            ? new SkillCardDetailPopupScene.Param { skillCardData = owned, disableDetach = _disableDetach, onChange = () => Setup(card, _disableDetach) }
            : new SkillCardDetailPopupScene.Param { skillData = card.skillMasterData, skillLevel = card.skillLevel, skillValueType = card.skillValueType, skillValue = card.skillValue });
    }
}
