using Engine;

namespace Halvo;

/// <summary>The badge behind the cost of a card in a battle: it pulses ("on") while the card can be paid.</summary>
public sealed class BattleSkillCardApBase : AfterEffectsAnimation
{
    static readonly Color gold = Color.Parse("#FFD700");

    [Layout] Image? skill_icon_ap_mask = null;
    [Layout] Image? skill_icon_ap_eff = null;
    [Layout] Image? skill_icon_ap = null;

    public void SetColor(Color color)
    {
        if (skill_icon_ap_mask != null) skill_icon_ap_mask.RendererColor = new Color(color.R * gold.R, color.G * gold.G, color.B * gold.B, color.A);
        if (skill_icon_ap_eff != null) skill_icon_ap_eff.RendererColor = color;
        if (skill_icon_ap != null) skill_icon_ap.RendererColor = color;
    }
}
