namespace Halvo.Server;

/// <summary>Star pieces for cards, while the term is open.</summary>
sealed class CardExchange() : PostCall("user/collection/card/exchange", refresh: true)
{
    public override object? Answer(Request request)
    {
        var (master, record, count) = (request.Master, request.Player.Record, request.Input.Int("exchange_count"));
        var card = master.CollectionCards.Asked(request.Input.Int("collection_card_id"));
        var term = master.Document.collectionCardTerms.Find(row => row.id == card.collectionCardTermId);
        if (count is < 1 or > 99) throw Refusal.Malformed();
        Refusal.When(term == null || !Term.IsOpen(term, request.Now), "このカードの交換期間は終了しました。");
        var used = record.Used(Limits.Card(card.id), Term.Start(term!));
        Refusal.When(card.exchangeLimitedCount >= 1 && used + count > card.exchangeLimitedCount, "交換できる回数の上限に達しています。");
        request.Bank.PayItem(master.Constant("star_piece_item_id"), (long)card.requiredAmount * count);
        record.Spend(Limits.Card(card.id), Term.Start(term!), count);
        new Cards(request.World, request.Player, request.Now).Add(card.skillId, count, card.skillLevel);
        return null;
    }
}
