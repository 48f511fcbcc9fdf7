using Engine;

namespace Halvo;

/// <summary>One face of the coin as it turns.</summary>
public abstract class CoinFace : AfterEffectsAnimation
{
    [Layout] Image face = null!;

    /// <param name="sprite">Null keeps the picture of the layout.</param>
    public void Show(Sprite? sprite)
    {
        if (sprite != null) face.Sprite = sprite;
    }
}

public sealed class BattleGvgStartCoinTossComposition2 : CoinFace;

public sealed class BattleGvgStartCoinTossComposition3 : CoinFace;
