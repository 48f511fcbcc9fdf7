using System;
using Engine;

namespace Halvo;

/// <summary>Nothing could be received: too late, or no room.</summary>
public sealed class PresentBoxReceiveFailurePopup : PresentBoxReceiveContent
{
    [Layout] SceneObject overflowRoot = null!;
    [Layout] Text overflowGiftCategoryText = null!;
    [Layout] SceneObject expiredNotice = null!;

    protected override float MinHeight => 300;

    public override void InitWithParam(object popupParam)
    {
        var param = (PresentBoxReceivePopupParam)popupParam;
        popup.SetTitle("アイテムが受け取れません");
        var isOnlyExpired = param.overflowGiftCategory.Count == 0 && param.hasExpiredGift;
        overflowRoot.Active = !isOnlyExpired;
        if (isOnlyExpired) popup.SetMessage("受け取り期限が過ぎているため、\nプレゼントが受け取れませんでした。");
        else
        {
            overflowGiftCategoryText.Value = List(param.overflowGiftCategory);
            expiredNotice.Active = param.hasExpiredGift;
        }
    }

    public override void InitAsync(Action<bool> onComplete)
    {
        // Only a message: the popup fits itself to it.
        if (overflowRoot.Active) base.InitAsync(onComplete);
        else onComplete(true);
    }
}
