/*
 * Shows the result of an exchange in a popup: the product, how many times it was taken and, where
 * it applies, a notice about overflow. Open creates the GeneralPopup with an OK button and passes
 * the param on to InitWithParam, which fills the content and sizes the window.
 */
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What has been exchanged breaks out of its window.</summary>
public sealed class CollectionReceiveSuccessPopup : PopupCustomContentBase<GeneralPopup>
{
    const float Width = 600, Frame = 159;

    [Layout] SceneObject thumbnailRoot = null!;
    [Layout] Text exchangeCount = null!;

    /// <summary>The gear did not fit into the bag.</summary>
    [Layout] SceneObject overflowBattleItemNotice = null!;

    public static GeneralPopup Open(CollectionReceivePopupParam param) => Managers.Get<GeneralPopupManager>()
        .Create(GeneralPopupManager.PopupDesign.Circle).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk)
        .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<CollectionReceiveSuccessPopup>(), param).Open();

    public override void InitWithParam(object popupParam)
    {
        var param = (CollectionReceivePopupParam)popupParam;
        ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, thumbnailRoot).SetData(param.product);
        exchangeCount.Value = $"x{param.exchangeCount}";
        // Set in both directions, so the notice is hidden for the other warn types, skill card
        // overflow included.
        overflowBattleItemNotice.Active = param.warnType == Product.WarnType.BattleItemOverflow;
        // The window is as high as the content plus Frame: a content of 300 gives 459.
        popup.SetTitle("交換完了").SetSize(new(Width, Rect.Height + Frame));
    }
}

public sealed record CollectionReceivePopupParam(ProductDataWithAmount product, int exchangeCount, Product.WarnType warnType);
