/*
 * Turns a card's copies into a fill, a full mark, a level-up arrow and a glow. Setup works out the
 * numbers and hands them to SetupInternal, where a subclass prepares its text before the base sets
 * the fill and marks and calls ChangeTextType. ShowMarks starts and stops the glow, whose sequence
 * is also killed when the gauge is destroyed.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>How many copies of a card the player has gathered for its next level. It glows when they are enough.</summary>
public abstract partial class SkillCardEnhanceGaugeBase : BaseScript, IUiComponent
{
    const float GlowSeconds = 1;

    [Layout] SceneObject _root = null!;
    [Layout] Image _gaugeFill = null!;
    [Layout] SceneObject? _gaugeMax = null;
    [Layout] UiRect _light = null!;
    [Layout] SceneObject? _lvUpArrow = null;
    [Layout] Vector2 _defaultRootSize = default;

    /// <summary>What grows with the gauge.</summary>
    [Layout] List<FlexRectTransformParam> _flexParams = [];

    Sequence? _sequence;

    public enum TextType
    {
        Level = 0,
        Progress = 1,
    }

    /// <summary>Whether the next level can be had.</summary>
    /// <param name="cardData">Null hides the gauge.</param>
    /// <param name="textType">What it says.</param>
    /// <param name="currentGotCount">Counts in place of the player's own copies; below 1 for those.</param>
    public bool Setup(SkillCardData? cardData, TextType textType, int currentGotCount)
    {
        if (cardData?.skillMasterData is not { } skill)
        {
            _root.Active = false;
            return false;
        }
        var step = SkillCardStep.Of(cardData);
        // A count of 0 or less means the player's own total, and a total that is null counts as 0.
        var count = currentGotCount >= 1 ? currentGotCount : cardData.totalGotCount ?? 0;
        return SetupInternal(cardData, textType, currentGotCount, skill, step.next == null ? 0 : step.CountGathered(count), step.requiredCards);
    }

    public void SetupEmpty()
    {
        _root.Active = true;
        _gaugeFill.Fill = 0;
        ShowMarks(isFull: false, canLevelUp: false);
    }

    public void SetWidth(float width) => SetSize(_defaultRootSize with { X = width });

    public void SetSize(Vector2 size)
    {
        // Each part gets its default size plus the difference, so repeated calls do not add up.
        // With a root of 100, a width of 120 makes a part of 80 grow to 100.
        foreach (var flex in _flexParams) flex.Grow(size - _defaultRootSize);
    }

    public abstract void ChangeTextType(TextType textType);

    protected virtual bool SetupInternal(SkillCardData cardData, TextType textType, int currentGotCount, SkillData skillMaster, int remainCardNum, int requireCardNum)
    {
        _root.Active = !skillMaster.isCharacterSkill;
        // A requirement below 1 stands for the highest level: the gauge is full, yet no level-up
        // is offered.
        var canLevelUp = requireCardNum > 0 && remainCardNum >= requireCardNum;
        if (skillMaster.isCharacterSkill)
        {
            ShowMarks(isFull: false, canLevelUp: false);
            return false;
        }
        // The requirement is tested first to avoid dividing by zero. 3 of 4 fills 0.75, and 6 of 4
        // is held at 1.
        _gaugeFill.Fill = requireCardNum < 1 ? 1 : Math.Clamp((float)remainCardNum / requireCardNum, 0, 1);
        ShowMarks(isFull: requireCardNum < 1 || canLevelUp, canLevelUp);
        ChangeTextType(textType);
        return canLevelUp;
    }

    protected override void OnDestroy()
    {
        _sequence?.Kill();
        base.OnDestroy();
    }

    void ShowMarks(bool isFull, bool canLevelUp)
    {
        if (_gaugeMax != null) _gaugeMax.Active = isFull;
        if (_lvUpArrow != null) _lvUpArrow.Active = canLevelUp;
        _light.Object.Active = canLevelUp;
        // A glow that is already running is kept, so repeated setups do not stack sequences on the
        // light.
        if (canLevelUp) _sequence ??= TweenUtil.ChargeGaugeEffect(GlowSeconds, _light);
        else
        {
            _sequence?.Kill();
            // Without this, the ??= above would keep the killed sequence and the glow would not
            // start again.
            _sequence = null;
        }
    }

    public sealed class FlexRectTransformParam
    {
        [Layout] UiRect _rectTransform = null!;
        [Layout] Vector2 _defaultSize = default;

        internal void Grow(Vector2 more) => _rectTransform.SizeDelta = _defaultSize + more;
    }
}
