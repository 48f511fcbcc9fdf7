using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.Gacha;

public static class GachaWays
{
    /// <summary>A player with stones, at the counter.</summary>
    public static void OpenGacha(this Visitor visitor)
    {
        visitor.GoHome();
        visitor.Game!.Server!.Developer.Give(new Given(Product.Type.Stone, 5000));
        visitor.WaitUntil(() => Visitor.IsReady("GachaButton"), "the home");
        visitor.Wait(1);
        visitor.Tap("GachaButton");
        visitor.Await<GachaTopScene>();
        visitor.WaitUntil(() => Visitor.IsReady("CardButton"), "the doors");
    }

    /// <summary>All that was drawn lies on its shelf. A lottery that is over offers nothing but the way on.</summary>
    public static void WaitForShelf(this Visitor visitor, float seconds = 20) =>
        visitor.WaitUntil(static () => World.Find<GachaResultScene>() != null && (Visitor.IsReady("DeckButton") || Visitor.IsReady("WearButton")), "the shelf", seconds);

    /// <summary>What the next draws give: 0.01 is five stars, 0.1 four, 0.3 three, 0.6 two, 0.9 one.</summary>
    public static void Rig(this Visitor visitor, params double[] rarities) =>
        visitor.Game!.Server!.Developer.Dice(rarities.SelectMany((rarity, i) => new[] { rarity, i * 0.17 % 1 }));

    sealed record Given(Product.Type productType, int amount) : Product
    {
        public int productNumber => 1;
        public ProductParametersData? productParameters => null;
    }
}
