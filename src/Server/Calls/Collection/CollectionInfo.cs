using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class CollectionInfo() : GetCall("user/collection/info")
{
    public override object Answer(Request request) => new UserCollectionInfoResponse
    {
        wishList = new Wishes(request.World, request.Now).Of(request.AccountId).ConvertAll(wish => WishView.Fill(new UserCollectionWishMinimumData(), wish)),
        exchangeCounts = request.Master.Incentives.All.Select(row => new UserCollectionExchangeCountData
        {
            id = row.id,
            collectionId = row.collectionId,
            collectionIncentiveId = row.id,
            exchangeCount = request.Player.Record.Used(Limits.Incentive(row.id), Term.Start(request.Master.Collections[row.collectionId])),
        }).Where(row => row.exchangeCount > 0).ToList(),
    };
}
