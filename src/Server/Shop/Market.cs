using System;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Stones for money: what may be bought, and what was bought in the stand-in store.</summary>
sealed class Market(Request request)
{
    const int CampaignPurchases = 1;

    static DateTime Month(DateTime now) => new(now.Year, now.Month, 1);

    /// <returns>Why the item cannot be bought now, or null.</returns>
    public string? Obstacle(MarketItemLargeData item)
    {
        var (player, now) = (request.Player, request.Now);
        if (!Term.IsOpen(item, now)) return "この商品の販売期間は終了しました。";
        if (item.isCampaign && Remaining(item) == 0) return "この商品はこれ以上購入できません。";
        if (player.Settings.AgeAuth is not { } age || player.Settings.AgeAuthExpiresAt < now) return "年齢の確認が必要です。";
        var limit = request.Master.Document.shopAgeAuthTypeLimitAmounts.Find(row => row.ageAuthType == age)?.limitAmount;
        return player.Record.Used(Limits.Purchases, Month(now)) + item.price > limit ? "今月の購入金額の上限を超えるため購入できません。" : null;
    }

    /// <summary>How often a campaign item can still be bought in this campaign.</summary>
    public int Remaining(MarketItemLargeData item) => Math.Max(0, CampaignPurchases - request.Player.Record.Used(Limits.Campaign(item.id), Term.Start(item)));

    /// <summary>The store has already taken the money: what does not fit waits in the present box.</summary>
    public bool Credit(MarketItemLargeData item)
    {
        var (player, now) = (request.Player, request.Now);
        player.Record.Spend(Limits.Purchases, Month(now), item.price);
        if (item.isCampaign) player.Record.Spend(Limits.Campaign(item.id), Term.Start(item));
        var paid = Math.Min(item.paidAmount, Capacity.For(request.Master, player, new Prize(Product.Type.Stone, 1)));
        player.Purse.PaidStones += paid;
        request.World.Ledger.Add(player.Id, now, $"「{item.name}」の購入", 0, paid);
        var rest = item.totalAmount - paid;
        return rest > 0 && request.Bank.Give(new Prize(Product.Type.Stone, rest), $"「{item.name}」の購入").Gift != null;
    }
}
