using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>What explains a thing is a screen, and lies below the popups: the popup from which it was asked for makes room, and comes back after it.</summary>
public static class PopupRoom
{
    /// <returns>What is to happen when the explanation has gone.</returns>
    public static ProductData.OnCloseDetail? Make(ProductData.OnCloseDetail? onClose)
    {
        if (Managers.Get<GeneralPopupManager>().tailPopup is not { isClosing: false } popup) return onClose;
        // As long as it is folded, the back key means the explanation.
        var isLast = popup.isRemoveAfterSceneRootPopup;
        popup.SetRemoveAfterSceneRootPopup(true).Hide();
        return () =>
        {
            onClose?.Invoke();
            if (!popup.IsGone()) popup.SetRemoveAfterSceneRootPopup(isLast).Show();
        };
    }
}
