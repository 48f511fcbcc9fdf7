using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Says the level.</summary>
public sealed class SkillCardEnhanceGauge : SkillCardEnhanceGaugeBase
{
    [Layout] Text text = null!;

    public override void Setup(SkillCardData card, TextType textType, int currentGotCount) => text.Value = "Lv." + card.skillLevel;
}
