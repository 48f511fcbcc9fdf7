using System;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Sells something over any screen. It folds for the popups that belong to it, and tells whoever has opened it when it is over.</summary>
public abstract class PurchasePopupScene : PopupSceneRoot
{
    Action? onClose;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        onClose = sceneParam as Action;
    }

    protected override void Init()
    {
        base.Init();
        onClose = null;
    }

    protected override void OnClosed()
    {
        sceneManager.RemoveScene(GetType());
        onClose?.Invoke();
    }

    [Layout] void OnClickShowAgreement() => Fold(() => ShopTermsSelectPopup.Open().OnClose(Unfold));

    [Layout]
    void OnClickShowBreakdown() => Fold(() => Services.Get<UserService>().UserStoneInfo().OnCompleted(call =>
    {
        if (call.Success) ShopStoneDetailPopup.Open(new ShopStoneDetailPopupParam(call.Result.paidHavingAmount, call.Result.freeHavingAmount)).OnClose(Unfold);
        else Unfold();
    }));
}
