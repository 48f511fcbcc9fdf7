namespace Halvo.Server;

static class CollectionCalls
{
    public static readonly Call[] All =
    [
        new CollectionInfo(), new CollectionAssemble(), new CollectionExchange(), new WishList(), new WishRequest(), new WishCancel(),
        new WishHide(), new WishGrant(), new CardInfo(), new CardExchange(),
    ];
}
