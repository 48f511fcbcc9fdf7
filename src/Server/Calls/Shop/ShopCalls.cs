namespace Halvo.Server;

static class ShopCalls
{
    public static readonly Call[] All =
    [
        new StoneToCoin(), new StoneToItem(), new UpdateAgeAuth(), new CheckPurchasable(), new Purchase(), new OtherPurchase(), new MarketTopInfo(),
    ];
}
