using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What was received, and what had to stay.</summary>
public sealed class PresentBoxReceiveSuccessPopup : PresentBoxReceiveContent
{
    [Layout] SceneObject thumbnailRoot = null!;
    [Layout] Text receiveMessage = null!;
    [Layout] SceneObject overflowBattleItemNotice = null!;
    [Layout] SceneObject overflowGiftCategoryNotice = null!;
    [Layout] Text overflowGiftCategoryText = null!;
    [Layout] SceneObject expiredNotice = null!;

    public override void InitWithParam(object popupParam)
    {
        var param = (PresentBoxReceivePopupParam)popupParam;
        receiveMessage.Value = "以下のプレゼントを受け取りました。";
        foreach (var gift in param.receivedUserGifts) AddIcon(thumbnailRoot, gift.GetProductDataWithAmount());
        overflowBattleItemNotice.Active = param.overflowGiftCategory.Contains(Gift.FilterType.BattleItem);
        var others = param.overflowGiftCategory.Where(category => category != Gift.FilterType.BattleItem).ToList();
        overflowGiftCategoryNotice.Active = overflowGiftCategoryText.Object.Active = others.Count > 0;
        overflowGiftCategoryText.Value = List(others);
        expiredNotice.Active = param.hasExpiredGift;
        popup.SetTitle("受取完了");
    }
}
