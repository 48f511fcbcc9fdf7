using System;
using System.Collections.Generic;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Gives a player things and takes the price of others. What does not fit goes to the present box; nothing ever falls below zero.</summary>
sealed class Bank(World world, Player player, DateTime now)
{
    /// <param name="reason">Stands on the gift when something does not fit, and in the ledger of stones.</param>
    public Given Give(Product product, string reason)
    {
        var (type, number) = (product.productType, product.productNumber);
        var pieces = Quantity(product);
        if (type == Product.Type.SkillCard) return new Given(pieces) { Card = new Cards(world, player, now).Add(number, pieces, product.productParameters?.level) };
        if (type == Product.Type.UserSymbol) return new Given(player.Symbols.TryAdd(number, now) ? 1 : 0);
        if (type == Product.Type.Character) return new Given(Recruit.Join(world, player, number, now) ? 1 : 0);

        var received = Math.Min(pieces, Capacity.For(world.Master, player, product));
        var gear = new List<Gear>();
        if (type != Product.Type.BattleItem) Change(product, received, reason);
        else while (gear.Count < received) gear.Add(Outfitter.Make(world, player, number, product.productParameters?.level ?? 1, now));
        if (received == pieces) return new Given(received) { Gear = gear };
        var gift = Gifts.Add(world, player.Id, Gifts.Rest(product, pieces - received), reason, now);
        return new Given(received) { Gear = gear, Gift = gift, Warn = Capacity.Warning(world.Master, product) };
    }

    public void PayStones(int price, string reason)
    {
        Refusal.When(player.Purse.Stones < price, "ストーンが足りません。");
        var free = Math.Min(price, player.Purse.FreeStones);
        player.Purse.FreeStones -= free;
        player.Purse.PaidStones -= price - free;
        world.Ledger.Add(player.Id, now, reason, -free, free - price);
    }

    public void PayCoins(long price)
    {
        Refusal.When(player.Purse.Coins < price, "コインが足りません。");
        player.Purse.Coins -= (int)price;
        player.Record.Count(WorldCounter.CoinSpent, (int)price);
    }

    public void PayRubies(int price)
    {
        Refusal.When(player.Purse.Rubies < price, "ルビーが足りません。");
        player.Purse.Rubies -= price;
    }

    /// <summary>The last one leaves a zero behind: what somebody has had once stays known to him.</summary>
    public void PayItem(int itemId, long amount) => Pay(player.Items, itemId, amount, "アイテムが足りません。");

    public void PaySouls(IEnumerable<RequiredSoulData> price)
    {
        foreach (var soul in price) Pay(player.Souls, soul.soulId, soul.requiredAmount, "ソウルが足りません。");
    }

    /// <summary>Pieces, or for currencies what all bundles hold.</summary>
    public static int Quantity(Product product)
    {
        var pieces = Math.Max(product.amount, 1);
        return product.productType is Product.Type.Coin or Product.Type.Stone or Product.Type.Ruby ? checked(product.productNumber * pieces) : pieces;
    }

    void Change(Product product, int amount, string reason)
    {
        var purse = player.Purse;
        switch (product.productType)
        {
            case Product.Type.Coin: purse.Coins += amount; break;
            case Product.Type.Ruby: purse.Rubies += amount; break;
            case Product.Type.Stone:
                purse.FreeStones += amount;
                world.Ledger.Add(player.Id, now, reason, amount, 0);
                break;
            case Product.Type.Item: player.Items[product.productNumber] = player.Items.GetValueOrDefault(product.productNumber) + amount; break;
            case Product.Type.Soul: player.Souls[product.productNumber] = player.Souls.GetValueOrDefault(product.productNumber) + amount; break;
        }
    }

    static void Pay(Dictionary<int, int> holdings, int id, long amount, string shortage)
    {
        var held = holdings.GetValueOrDefault(id);
        Refusal.When(amount < 0 || held < amount, shortage);
        if (amount > 0) holdings[id] = held - (int)amount;
    }
}
