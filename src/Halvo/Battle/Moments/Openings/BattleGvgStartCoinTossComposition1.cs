using Engine;

namespace Halvo;

/// <summary>One turn of the coin.</summary>
public sealed class BattleGvgStartCoinTossComposition1 : AfterEffectsAnimation
{
    [Layout] CoinFace front = null!;
    [Layout] CoinFace back = null!;

    public void SetFaces(Sprite? leftSprite, Sprite? rightSprite)
    {
        front.Show(leftSprite);
        back.Show(rightSprite);
    }
}
