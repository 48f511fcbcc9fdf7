using Halvo.Models.Data;

namespace Halvo.Server;

static class WishView
{
    public static T Fill<T>(T view, Entry<Wish> wish) where T : UserCollectionWishMinimumData
    {
        view.id = wish.Id;
        view.collectionPartsId = wish.Value.PartsId;
        view.amount = wish.Value.Amount;
        view.expiresAt = wish.ExpiresAt ?? wish.Value.CreatedAt;
        return view;
    }
}
