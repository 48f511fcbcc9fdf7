using System;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A spot beside the map. One of the own faction takes rubies there.</summary>
public sealed class FactionMapSpotEnhancePopup : BaseScript
{
    const float Height = 330, EnhanceHeight = 506;

    [Layout] PopupCommonEffect popupEffect = null!;
    [Layout] FactionMapViewSpotPopupCommonPanel panel = null!;
    [Layout] FactionMapViewSpotEnhanceManager enhanceManager = null!;

    Action? _onClickClose;

    /// <summary>What a newcomer is shown.</summary>
    public UiRect giveButton => enhanceManager.giveButton;

    public UiRect flagCountRect => panel.flagCountRect;

    public bool isOpen { get; private set; }

    public int spotId { get; private set; }

    public void Open(SeasonSpotData spot, PhaseData phase, bool isWarSpot, float x, Action onClickClose)
    {
        (isOpen, spotId, _onClickClose) = (true, spot.spotId, onClickClose);
        Object.Active = true;
        var isOwn = spot.IsMyFactionOwnSpot();
        panel.SetHeight(isOwn ? EnhanceHeight : Height);
        Rect.AnchoredPosition = new(x, isOwn ? 222 : 150);
        panel.SetSeasonSpotForListData(spot);
        enhanceManager.Object.Active = isOwn;
        if (isOwn) enhanceManager.Setup(spot, phase, isWarSpot, changed => panel.SetSpotLevelData(changed.level, changed.flagCount));
        popupEffect.Open();
    }

    /// <summary>Sends what was given first.</summary>
    public void Close(Action? onComplete)
    {
        if (!isOpen)
        {
            onComplete?.Invoke();
            return;
        }
        isOpen = false;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        enhanceManager.Flush(() => popupEffect.Close().OnEnd(() =>
        {
            wait.Dispose();
            if (!isOpen) Object.Active = false;
            onComplete?.Invoke();
        }));
    }

    /// <summary>For those who leave the map altogether.</summary>
    public Operation FlushOperation()
    {
        var done = new OperationCompletionSource();
        enhanceManager.Flush(done.SetCompleted);
        return done.Operation;
    }

    [Layout] void OnClickCloseButton() => _onClickClose?.Invoke();
}
