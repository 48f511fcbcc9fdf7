/*
 * Fits the height of the popup's body to the length of the explanation and to the rows that are
 * seen. ShowOwned and ShowMaster call ShowText last, because it reads gaugeRoot.Active, which they
 * set just before.
 */
using System;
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

    /// <summary>What stands above and below the text when everything is there.</summary>
    const int RoomAbove = 256;
    const int RoomBelow = 98;
    const int RoomBelowAll = 30;

    /// <summary>The body is as high as what it shows of this piece.</summary>
    void ShowText(BattleItemData gear, bool hasThirdEffect)
    {
        rarityDigit.number = gear.rarity;
        explanationLayout.MinHeight = LeastExplanation;
        explanation.Value = gear.explanation;
        // The text must be set before its height is read. A text 100 high gives 513, raised to
        // 540; gear that is not owned, without a third effect but with a button, then comes to 540
        // - 50 - 65 + 20 + 25 = 470.
        var height = MathF.Max(explanation.PreferredHeight + _rootSizeOffset, _minRootSize);
        if (!gaugeRoot.Active) height -= GaugeHeight;
        var hasButtons = param.onClickLeft != null || param.onClickRight != null;
        // With a third effect the buttons do not change the height; they only move the gauge and
        // the text up through below.
        if (!hasThirdEffect)
        {
            height -= ThirdRowHeight;
            if (param.userBattleItemData == null) height += MasterOffset;
            if (hasButtons) height += _buttonOffset;
        }
        root.Height = height;
        var below = hasButtons ? RoomBelow : RoomBelowAll;
        gaugeRoot.Rect.Y = below;
        // The text ends above the gauge if there is one: 98 + 50 = 148 from the bottom with
        // buttons, 30 with neither.
        explanationRoot.Stretch(40, RoomAbove, 40, gaugeRoot.Active ? below + GaugeHeight : below);
    }
}
