using Engine;

namespace Halvo;

/// <summary>The light behind what was drawn: plain, golden or in all colours. It never says more than the stars do.</summary>
public sealed class GachaRarityShine : Component, IUiComponent
{
    [Layout] Image shine = null!;
    [Layout] Sprite shineNormal = null!;
    [Layout] Sprite shineGold = null!;
    [Layout] Sprite shineRainbow = null!;

    public void Setup(int rarity) => shine.ReplaceSprite(rarity > 4 ? shineRainbow : rarity == 4 ? shineGold : shineNormal);

    public void SetColor(Color color) => shine.Color = color with { A = shine.Color.A };

    public void SetAlpha(float alpha) => shine.Color = shine.Color with { A = alpha };
}
