/*
 * Draws how far a piece has come within one level, as two bars, a text and a moving light. Setup
 * chooses between three cases: the highest level is reached, the level rises, or it stays. Show
 * then draws the result and replaces the running light animation. Experience is counted as a total
 * over all levels, so the start of the level is subtracted before anything is shown.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The points of a piece on the way to its next level, with those that the fire would add in red.</summary>
public sealed class EquipItemEnhanceExpGauge : BaseScript, IUiComponent
{
    const float _animationDuration = 1;
    const float LeastLight = 0.1f;

    [Layout] Image _frontGauge = null!;
    [Layout] Image _backGauge = null!;
    [Layout] UiRect _lightRoot = null!;
    [Layout] UiRect _light = null!;
    [Layout] Text _gaugeText = null!;
    [Layout] SceneObject _lvUpArrow = null!;
    [Layout] float _fullWidth = 100;

    Sequence? _sequence;

    public void Setup(UserBattleItemData baseItem, int experienceAdded, int? afterLevel = null)
    {
        var gear = baseItem.battleItemData!;
        // If the level starts at 300 and the next at 500, a piece with 350 points shows 50/200.
        var (begin, end) = (gear.GetExperiencePointsNeededAtLevel(baseItem.level), gear.GetExperiencePointsNeededAtLevel(baseItem.level + 1));
        var total = baseItem.levelExperiencePoint + experienceAdded;
        var isFull = baseItem.IsMaxLevel() || afterLevel == gear.GetMaxLevel();
        _lvUpArrow.Active = !isFull && afterLevel > baseItem.level;
        // Here the surplus is hidden: both numbers are the span of the present level, such as
        // 200/200. White means the piece is already there, red that the materials would bring it
        // there.
        if (isFull) Show(end - begin, end - begin, baseItem.IsMaxLevel() ? Color.White : HouseColours.Red, 0, 1);
        else if (afterLevel is { } level && level > baseItem.level)
        {
            (begin, end) = (gear.GetExperiencePointsNeededAtLevel(level), gear.GetExperiencePointsNeededAtLevel(level + 1));
            // The bar starts over in the level to be reached. With a total of 560 between 500 and
            // 800 it shows 60/300 and a fifth of the width, all in red, since every point in that
            // level is new.
            Show(total - begin, end - begin, HouseColours.Red, 0, Share(total - begin, end - begin));
        }
        else
        {
            // The white bar covers what the piece has, and the red one behind it reaches further
            // by what is added: 350 points and 50 more, between 300 and 500, give a quarter and a
            // half.
            var now = Share(baseItem.levelExperiencePoint - begin, end - begin);
            Show(total - begin, end - begin, Color.White, Share(total - begin, end - begin), now);
        }
    }

    protected override void OnDestroy()
    {
        _sequence?.Kill();
        base.OnDestroy();
    }

    /// <summary>
    /// A level without a span counts as full, which also avoids dividing by zero.
    /// </summary>
    static float Share(int part, int whole) => whole > 0 ? (float)part / whole : 1;

    void Show(int points, int of, Color front, float behind, float share)
    {
        _gaugeText.Value = $"{points}/{of}";
        _frontGauge.Color = front;
        _backGauge.Color = HouseColours.Red;
        _frontGauge.Rect.Width = MathF.Min(share, 1) * _fullWidth;
        _backGauge.Rect.Width = MathF.Min(behind, 1) * _fullWidth;
        // The old animation must end before another drives the same light. With too short a bar
        // none is started, and the field stays null.
        _sequence?.Kill();
        _sequence = null;
        _lightRoot.Object.Active = share >= LeastLight;
        if (share < LeastLight) return;
        _lightRoot.Width = MathF.Min(share, 1) * _fullWidth;
        _sequence = TweenUtil.ChargeGaugeEffect(_animationDuration, _light);
    }
}
