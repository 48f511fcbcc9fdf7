using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A cell with a card, which a tap explains.</summary>
public sealed class SkillCardGridItem : BaseScript, IUiComponent
{
    CardListItem? card;
    SkillCardListItemParam? param;

    public void Setup(CardListItem cardPrefab, SkillCardListItemParam? param, int delayFrameCount)
    {
        this.param = param;
        if (card == null && param != null) card = SceneObject.Instantiate(cardPrefab, Object);
        card?.Setup(param, delayFrameCount);
    }

    [Layout]
    public void OnClickItem()
    {
        if (card?.param?.cardData is not { id: > 0 } shown) return;
        SkillCardDetailPopupScene.Open(sceneManager, new SkillCardDetailPopupScene.Param
        {
            skillCardData = shown,
            character = MyUserData.Instance!.GetCharacterFromId(shown.equippedCharacterId),
            showCharaBonusHighlight = true,
            onChange = Refresh,
        });
    }

    /// <summary>The card has changed in the popup. One that is gone leaves its cell as it is.</summary>
    void Refresh()
    {
        if (param == null || MyUserData.Instance!.skillCards.Find(owned => owned.id == param.cardData.id) is not { } changed) return;
        param.cardData = changed;
        param.UpdateCardDetails();
        card!.Setup(param, 0);
        sceneManager.GetScene<UsualItemListScene>()?.OnUpdateUserInfo();
    }
}
