using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class WishList() : GetCall("user/collection/wish/list")
{
    const int PageSize = 20;

    public override object Answer(Request request)
    {
        var wishes = new Wishes(request.World, request.Now).Others(request.Player);
        if (request.Input.OptionalLong("upper_than_collection_wish_id") is { } upper) wishes = wishes.FindAll(wish => wish.Id > upper).TakeLast(PageSize).ToList();
        if (request.Input.OptionalLong("lower_than_collection_wish_id") is { } lower) wishes = wishes.FindAll(wish => wish.Id < lower);
        return new UserCollectionWishListResponse
        {
            wishList = wishes.Take(PageSize).Select(wish =>
            {
                var view = WishView.Fill(new UserCollectionWishWithUserData(), wish);
                view.user = request.People.Of<UserMinimumData>(wish.Owner);
                return view;
            }).ToList(),
        };
    }
}
