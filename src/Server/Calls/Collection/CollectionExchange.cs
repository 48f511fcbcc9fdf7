using Halvo.Models.Data;

namespace Halvo.Server;

sealed class CollectionExchange() : PostCall("user/collection/exchange", refresh: true)
{
    public override object Answer(Request request)
    {
        var (master, record, count) = (request.Master, request.Player.Record, request.Input.Int("exchange_count"));
        var incentive = master.Incentives.Asked(request.Input.Int("collection_incentive_id"));
        var collection = master.Collections[incentive.collectionId];
        if (count is < 1 or > 99) throw Refusal.Malformed();
        Refusal.When(!Term.IsOpen(collection, request.Now), "このコレクションの期間は終了しました。");
        var used = record.Used(Limits.Incentive(incentive.id), Term.Start(collection));
        Refusal.When(incentive.exchangeLimitedCount >= 1 && used + count > incentive.exchangeLimitedCount, "交換できる回数の上限に達しています。");

        if (Obstacle(request, incentive, count) is not Product.WarnType.None and var obstacle) return new UserCollectionExchangeResponse { warnType = obstacle };
        request.Bank.PayItem(collection.itemId, (long)incentive.requiredAmount * count);
        record.Spend(Limits.Incentive(incentive.id), Term.Start(collection), count);
        var warning = Product.WarnType.None;
        for (var i = 0; i < count; i++)
        {
            var given = request.Bank.Give(incentive, "コレクション交換");
            if (given.Card is { starPieceAmount: > 0 } or { coinAmount: > 0 }) warning = Product.WarnType.SkillCardOverflow;
            else if (given.Warn != Product.WarnType.None) warning = given.Warn;
        }
        return new UserCollectionExchangeResponse { warnType = warning };
    }

    /// <summary>Gear waits in the present box and cards turn into something else. Whatever else has no room is not exchanged, and costs nothing.</summary>
    static Product.WarnType Obstacle(Request request, Product product, int count)
    {
        var (player, number) = (request.Player, product.productNumber);
        return product.productType switch
        {
            Product.Type.BattleItem or Product.Type.SkillCard => Product.WarnType.None,
            Product.Type.UserSymbol => count > 1 || player.Symbols.ContainsKey(number) ? Product.WarnType.UserSymbolOverflow : Product.WarnType.None,
            Product.Type.Character => count > 1 || player.Characters.Exists(fighter => fighter.MasterId == number) ? Product.WarnType.CharacterOverflow : Product.WarnType.None,
            _ => Capacity.For(request.Master, player, product) < (long)Bank.Quantity(product) * count ? Capacity.Warning(request.Master, product) : Product.WarnType.None,
        };
    }
}
