using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A player's class and its name on a background that fits them.</summary>
public class ClassSubHeader : Component, IUiComponent
{
    [Layout] protected UiRect battleClassRoot = null!;
    [Layout] BattleClass battleClass = null!;
    [Layout] UiRect battleClassBg = null!;
    [Layout] Text battleClassName = null!;
    [Layout] float classNameOffset = 120;
    [Layout] float sizeOffset = 39;

    public void Setup(UserBattleRankData? battleRank)
    {
        battleClass.Setup(battleRank);
        if (battleRank != null) battleClassName.Value = battleRank.label;
        battleClass.OnFitSize();
        OnFitSize();
    }

    /// <summary>Gives the right edge of what it has placed.</summary>
    public virtual float OnFitSize()
    {
        var name = battleClassName.Rect;
        name.X = battleClass.rectTransform.Width + classNameOffset;
        var right = name.X + battleClassName.PreferredWidth * name.LocalScale.X + sizeOffset;
        battleClassBg.SetSizeDeltaX(right - battleClassBg.X);
        return right;
    }
}
