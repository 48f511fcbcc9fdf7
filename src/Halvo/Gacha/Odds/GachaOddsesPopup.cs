/*
 * Shows the odds list in a general popup. Open hands over the data, InitWithParam fills the list
 * with scrolling locked, and OnOpen unlocks it.
 */
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Either cards or gear.</summary>
public sealed record GachaOddsesPopupParam(GachaSkillCardOddsesData? skillCardOddsesData, GachaBattleItemOddsesData? battleItemOddsesData);

/// <summary>How likely everything is that a gacha can give.</summary>
public sealed class GachaOddsesPopup : PopupCustomContentBase<GeneralPopup>
{
    [Layout] GachaOddsesList list = null!;

    public static void Open(GachaOddsesPopup template, GachaData gacha, GachaOddsesPopupParam param) =>
        Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle(gacha.name + " 提供割合")
            .SetCustomContent(template, param)
            .SetWidth(760).SetHeight(480)
            .SetButtonSetting(GeneralPopupButtonSetting.OnlyTopRightClose)
            .Open();

    public override void InitWithParam(object popupParam)
    {
        base.InitWithParam(popupParam);
        SetScrollable(false);
        var param = (GachaOddsesPopupParam)popupParam;
        // Gear goes first if both are given; with neither, the assert reports it and no rows are
        // added.
        if (param.battleItemOddsesData is { } gear) list.Setup(gear);
        else if (param.skillCardOddsesData is { } cards) list.Setup(cards);
        else Debug.Assert(false, "引数指定がおかしい");
    }

    /// <summary>Scrolls only when the popup has unfolded.</summary>
    public override void OnOpen() => SetScrollable(true);

    /// <summary>
    /// Each call also sets the position back to 1, so the list stands at the same place before and
    /// after the popup unfolds.
    /// </summary>
    void SetScrollable(bool scrollable)
    {
        list.scrollRect.Enabled = list.scrollRect.Vertical = scrollable;
        list.scrollRect.VerticalPosition = 1;
    }
}
