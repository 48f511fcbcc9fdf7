using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>The next awakening, when no single step is left that could be had before it.</summary>
public sealed class CharaGrowthAutoLimitBreakWindow : GrowthWindow
{
    [Layout] List<Image> starsBefore = [];
    [Layout] List<Image> starsAfter = [];
    [Layout] RequireSoulList needSoulScrollList = null!;
    [Layout] PlateButton okButton = null!;

    int Next => controller.character.limitBreakLevel + 1;

    public void Open()
    {
        var cost = GrowthCost.OfLimitBreak(controller.character, Next);
        for (var i = 0; i < starsBefore.Count; i++) (starsBefore[i].Object.Active, starsAfter[i].Object.Active) = (i < Next - 1, i < Next);
        okButton.SetInteractable(cost.isEnough);
        Unfold();
        needSoulScrollList.Show(cost);
    }

    [Layout]
    public void OnClickOK()
    {
        if (controller.character.unlockedLimitBreakLevel >= Next) controller.LimitBreak(Next);
        else PopupUtil.ShowAlert("エラー", "覚醒条件を満たしていません").OnClose(Close);
    }
}
