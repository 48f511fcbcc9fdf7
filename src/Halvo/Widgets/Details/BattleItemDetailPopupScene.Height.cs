/*
 * Fills in the rarity and explanation of a battle item and then sets the popup's height from the
 * text and the rows in use.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleItemDetailPopupScene
{
    const int _rootSizeOffset = 413;
    const int _minRootSize = 540;
    const int _buttonOffset = 25;
    const int GaugeHeight = 50;
    const int ThirdRowHeight = 65;
    const int MasterOffset = 20;
    const int LeastExplanation = 90;

    [Layout] UiRect root = null!;

    /// <summary>The body is as high as what it shows of this piece.</summary>
    void ShowText(BattleItemData gear, bool hasThirdEffect)
    {
        rarityDigit.number = gear.rarity;
        explanationLayout.MinHeight = LeastExplanation;
        explanation.Value = gear.explanation;
        // The minimum holds before the deductions, not after: a text 100 high gives 513, raised to
        // 540; without gauge and third effect it becomes 425, and a missing user item and a click
        // handler bring it to 470.
        var height = MathF.Max(explanation.PreferredHeight + _rootSizeOffset, _minRootSize);
        if (!gaugeRoot.Active) height -= GaugeHeight;
        if (!hasThirdEffect)
        {
            height -= ThirdRowHeight;
            if (param.userBattleItemData == null) height += MasterOffset;
            if (param.onClickLeft != null || param.onClickRight != null) height += _buttonOffset;
        }
        root.Height = height;
    }
}
