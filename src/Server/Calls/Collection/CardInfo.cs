using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class CardInfo() : GetCall("user/collection/card/info")
{
    public override object Answer(Request request)
    {
        var term = request.Input.Int("collection_card_term_id");
        return new UserCollectionCardInfoResponse
        {
            cardCounts = request.Master.CollectionCards.All.Where(row => row.collectionCardTermId == term).Select(row => new UserCollectionCardCountData
            {
                collectionExchangeCardId = row.id,
                exchangeCount = request.Player.Record.Used(Limits.Card(row.id), default),
            }).ToList(),
        };
    }
}
