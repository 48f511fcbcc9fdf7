using Engine;

namespace Halvo;

/// <summary>What a card looks like before it is turned over. Packs for stones and for tickets have backs of their own.</summary>
public static class GachaCardBacks
{
    public enum CardSkin { Plane = 0, Silver = 1, Gold = 2 }

    public static CardSkin GetCardSkin(int rarity) => rarity < 4 ? CardSkin.Plane : rarity == 4 ? CardSkin.Silver : CardSkin.Gold;

    public static Sprite? GetCardSprite(CardSkin skin, bool isSuper) => Assets.Load<Sprite>($"Gacha/back_{(isSuper ? "super" : "normal")}_{skin switch
    {
        CardSkin.Gold => "gold",
        CardSkin.Silver => "silver",
        _ => "plane",
    }}");

    /// <summary>The light around a card that is up.</summary>
    public static Sprite? GetOpenBackground(int rarity) => Assets.Load<Sprite>(rarity > 4 ? "Gacha/open_rainbow" : rarity == 4 ? "Gacha/open_gold" : "Gacha/open_white");
}
