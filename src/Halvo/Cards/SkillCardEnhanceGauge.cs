/*
 * Keeps the level and the progress as two finished texts, so that ChangeTextType can switch
 * between them without the card's data. SetupInternal writes both before it calls the base, since
 * the base shows one of them through ChangeTextType.
 */
using System.Globalization;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The gauge with its level or progress as a text.</summary>
public sealed class SkillCardEnhanceGauge : SkillCardEnhanceGaugeBase
{
    [Layout] Text? _gaugeText = null;

    string _levelText = "";
    string _progressText = "";

    public void SetFontSize(int size)
    {
        if (_gaugeText != null) _gaugeText.Size = size;
    }

    /// <summary>For a card that the player lacks.</summary>
    public void SetupEmpty(string emptyText)
    {
        // Both texts are replaced, so a later switch of the text type still shows the empty text.
        _levelText = _progressText = emptyText;
        ChangeTextType(TextType.Level);
        SetupEmpty();
    }

    public override void ChangeTextType(TextType textType)
    {
        if (_gaugeText != null) _gaugeText.Value = textType == TextType.Progress ? _progressText : _levelText;
    }

    protected override bool SetupInternal(SkillCardData cardData, TextType textType, int currentGotCount, SkillData skillMaster, int remainCardNum, int requireCardNum)
    {
        (_levelText, _progressText) = requireCardNum < 1
            ? ("Lv.MAX", "Lv.MAX")
            : (string.Create(CultureInfo.InvariantCulture, $"Lv.{cardData.skillLevel}"), string.Create(CultureInfo.InvariantCulture, $"{remainCardNum}/{requireCardNum}"));
        // Level 3 with 4 of 10 copies has by now become "Lv.3" and "4/10"; calling the base
        // earlier would show the texts of the previous card.
        return base.SetupInternal(cardData, textType, currentGotCount, skillMaster, remainCardNum, requireCardNum);
    }
}
