using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class CardInfo() : GetCall("user/collection/card/info")
{
    public override object Answer(Request request)
    {
        var id = request.Input.Int("collection_card_term_id");
        var start = request.Master.Document.collectionCardTerms.Find(row => row.id == id) is { } term ? Term.Start(term) : default;
        return new UserCollectionCardInfoResponse
        {
            cardCounts = request.Master.CollectionCards.All.Where(row => row.collectionCardTermId == id).Select(row => new UserCollectionCardCountData
            {
                collectionExchangeCardId = row.id,
                exchangeCount = request.Player.Record.Used(Limits.Card(row.id), start),
            }).ToList(),
        };
    }
}
