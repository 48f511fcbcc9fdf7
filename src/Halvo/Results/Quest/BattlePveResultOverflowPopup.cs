using System;
using System.Collections;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed record BattlePveResultOverflowPopupParam(List<DroppedProductData> productList);

/// <summary>Everything that the quest has dropped, because some of it went to the present box.</summary>
public sealed class BattlePveResultOverflowPopup : PopupCustomContentBase<GeneralPopup>
{
    const float Width = 806;
    const float Frame = 239;

    [Layout] UiRect content = null!;
    [Layout] SceneObject thumbnailRoot = null!;

    public override void InitWithParam(object popupParam)
    {
        base.InitWithParam(popupParam);
        foreach (var product in ((BattlePveResultOverflowPopupParam)popupParam).productList)
            ItemThumbnail.Create(ItemThumbnail.SizeType.Size72x72, thumbnailRoot).SetData(new ProductDataWithAmount(product.productType, product.productNumber, product.amount, product.productParameters));
    }

    public override void InitAsync(Action<bool> onComplete) => StartRoutine(CoMeasure(onComplete));

    /// <summary>The rows must have been laid out.</summary>
    IEnumerator CoMeasure(Action<bool> onComplete)
    {
        yield return WaitFrameEnd.Instance;
        yield return WaitFrameEnd.Instance;
        popup.SetSize(new(Width, content.Size.Y + Frame));
        base.InitAsync(onComplete);
    }
}
