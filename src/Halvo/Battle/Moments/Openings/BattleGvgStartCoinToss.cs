using Engine;

namespace Halvo;

/// <summary>A coin with a face for each side.</summary>
public sealed class BattleGvgStartCoinToss : AfterEffectsAnimation
{
    [Layout] BattleGvgStartCoinTossComposition1 spin = null!;
    [Layout] Image layer4_coin_red_png = null!;

    /// <summary>It rests on the side that begins.</summary>
    public void Play(Sprite? leftSprite, Sprite? rightSprite, bool leftIsFirst)
    {
        if (leftSprite != null && rightSprite != null) layer4_coin_red_png.Sprite = leftIsFirst ? leftSprite : rightSprite;
        spin.SetFaces(leftSprite, rightSprite);
        Play();
    }
}
