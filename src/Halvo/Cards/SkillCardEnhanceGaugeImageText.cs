/*
 * Shows the level, the progress or a MAX mark as three groups of graphics, of which ChangeTextType
 * enables one at most. SetupInternal sets the digits, fits the groups to the allowed width and
 * collects their graphics before it switches between them. Until the first setup the lists are
 * empty, so ChangeTextType has no effect.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The gauge with its level or progress in digits.</summary>
public sealed class SkillCardEnhanceGaugeImageText : SkillCardEnhanceGaugeBase
{
    [Layout] UiRect _levelRoot = null!;
    [Layout] Image _levelUnit = null!;
    [Layout] PreferredSizeDigitController _level = null!;
    [Layout] float _levelPadding = 0;
    [Layout] UiRect _progressRoot = null!;
    [Layout] PreferredSizeDigitController _remain = null!;
    [Layout] Image _slash = null!;
    [Layout] PreferredSizeDigitController _require = null!;
    [Layout] float _progressPadding = 0;
    [Layout] SceneObject _levelMax = null!;
    [Layout] float _maxWidth = 100;

    readonly List<Graphic> _levelGraphics = [];
    readonly List<Graphic> _progressGraphics = [];
    readonly List<Graphic> _maxGraphics = [];
    /// <summary>
    /// Kept from the last setup, so a later change of the text type still shows the MAX mark
    /// instead of level or progress.
    /// </summary>
    bool _isLevelMax;

    public override void ChangeTextType(TextType textType)
    {
        SetEnable(_maxGraphics, _isLevelMax);
        SetEnable(_levelGraphics, !_isLevelMax && textType == TextType.Level);
        SetEnable(_progressGraphics, !_isLevelMax && textType == TextType.Progress);
    }

    protected override bool SetupInternal(SkillCardData cardData, TextType textType, int currentGotCount, SkillData skillMaster, int remainCardNum, int requireCardNum)
    {
        // Character skills do not count as being at the highest level, whatever their requirement;
        // the base hides their gauge.
        _isLevelMax = !skillMaster.isCharacterSkill && requireCardNum < 1;
        if (!skillMaster.isCharacterSkill && !_isLevelMax)
        {
            (_level.number, _remain.number, _require.number) = (cardData.skillLevel, remainCardNum, requireCardNum);
            // Comes after the digits are set, since it measures their preferred sizes.
            FixScale();
        }
        Collect(_levelRoot.Object, _levelGraphics);
        Collect(_progressRoot.Object, _progressGraphics);
        Collect(_levelMax, _maxGraphics);
        // The base makes this call too, but returns before it for character skills.
        ChangeTextType(textType);
        return base.SetupInternal(cardData, textType, currentGotCount, skillMaster, remainCardNum, requireCardNum);
    }

    /// <summary>Groups that are too wide are squeezed.</summary>
    void FixScale()
    {
        Fit(_levelRoot, _level.preferredSize + _levelPadding + _levelUnit.Rect.Width);
        // The padding counts twice, once for each side of the slash: 30 + 10 + 40 + 2 * 5 gives
        // 90.
        Fit(_progressRoot, _remain.preferredSize + _slash.Rect.Width + _require.preferredSize + 2 * _progressPadding);
    }

    void Fit(UiRect group, float width)
    {
        group.Width = width;
        // Squeezes the width alone; the height keeps its scale. With a limit of 100, a group of
        // 125 is scaled to 0.8 and one of 80 stays at 1.
        group.LocalScale = new Vector3(width > _maxWidth ? _maxWidth / width : 1, 1, 1);
    }

    static void Collect(SceneObject root, List<Graphic> into)
    {
        into.Clear();
        root.GetAllBelow(into);
    }

    static void SetEnable(List<Graphic> graphics, bool enable)
    {
        // Enabling also paints the graphics white, so a tint set from elsewhere is lost at the
        // next switch.
        foreach (var graphic in graphics) (graphic.Enabled, graphic.Color) = (enable, enable ? Color.White : Color.Clear);
    }
}
