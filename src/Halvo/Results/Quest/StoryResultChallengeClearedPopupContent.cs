using System.Collections.Generic;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

public sealed record StoryResultChallengeClearedPopupContentParam(List<ProductDataWithAmount> productDataWithAmounts);

/// <summary>Gifts for goals that were reached in another way than by playing.</summary>
public sealed class StoryResultChallengeClearedPopupContent : PopupCustomContentBase<GeneralPopup>
{
    [Layout] SceneObject thumbnailRoot = null!;

    public void Open(StoryResultChallengeClearedPopupContentParam param) => Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
        .SetTitle("チャレンジ報酬").SetCustomContent(this, param).SetSize(new(540, 362)).SetButtonSetting(GeneralPopupButtonSetting.None).Open();

    public override void InitWithParam(object popupParam)
    {
        base.InitWithParam(popupParam);
        foreach (var product in ((StoryResultChallengeClearedPopupContentParam)popupParam).productDataWithAmounts)
            ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size110x110, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, thumbnailRoot).SetData(product);
    }

    [Layout] void OnClickOkButton() => popup.Close();
}
