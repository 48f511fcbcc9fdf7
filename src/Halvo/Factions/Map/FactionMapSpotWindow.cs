using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Tells what a spot is and who holds it. Nothing can be done there.</summary>
public sealed class FactionMapSpotWindow : SceneRoot
{
    [Layout] Canvas canvas = null!;
    [Layout] UiRect root = null!;
    [Layout] FactionMapViewSpotPopupCommonPanel panel = null!;
    [Layout] SceneObject shade = null!;
    [Layout] PopupCommonEffect popupEffect = null!;

    FactionMapSpotWindowParam? param;

    /// <summary>Others can hide the window without closing it.</summary>
    public Canvas rootCanvas => canvas;

    public bool isOpen { get; private set; }

    public void Open(FactionMapSpotWindowParam popupParam)
    {
        param = popupParam;
        isOpen = true;
        root.Object.Active = popupParam.seasonSpotForListData != null;
        if (popupParam.seasonSpotForListData is { } known) panel.SetSeasonSpotForListData(known);
        popupEffect.Open();
        shade.Active = popupParam.shouldShowShield;
        Services.Get<SpotService>().Info(popupParam.spotId, ct).OnCompleted(call =>
        {
            if (param != popupParam || !isOpen) return;
            if (call.Success) ShowFresh(call.Result.seasonSpot);
            else if (popupParam.seasonSpotForListData == null) OnClickCloseButton();
        });
    }

    public void SetPosition(float x, float y) => popupEffect.Rect.AnchoredPosition = new(x, y);

    public Sequence Close()
    {
        isOpen = false;
        return popupEffect.Close().OnEnd(() =>
        {
            if (!isOpen) shade.Active = root.Object.Active = false;
        });
    }

    public override bool TryClose()
    {
        if (!isOpen) return false;
        OnClickCloseButton();
        return true;
    }

    protected override void Init()
    {
        base.Init();
        isOpen = shade.Active = root.Object.Active = false;
    }

    void ShowFresh(SeasonSpotData spot)
    {
        if (!root.Object.Active)
        {
            root.Object.Active = true;
            panel.SetSeasonSpotForListData(spot);
        }
        panel.SetSpotLevelData(spot.level, spot.flagCount);
    }

    [Layout]
    void OnClickCloseButton()
    {
        if (!isOpen) return;
        var onClose = param?.onClose;
        Close().OnEnd(() => onClose?.Invoke());
    }
}
