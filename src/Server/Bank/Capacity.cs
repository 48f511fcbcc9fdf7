using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>How much of a thing a player can still take.</summary>
static class Capacity
{
    public static int For(Master master, Player player, Product product)
    {
        var (limit, held) = product.productType switch
        {
            Product.Type.Coin => ("max_user_coin_amount", player.Purse.Coins),
            Product.Type.Stone => ("max_user_stone_amount", player.Purse.Stones),
            Product.Type.Ruby => ("max_user_item_amount", player.Purse.Rubies),
            Product.Type.BattleItem => ("max_user_battle_item_amount", player.Gear.Count),
            Product.Type.Soul => ("max_user_item_amount", player.Souls.GetValueOrDefault(product.productNumber)),
            Product.Type.Item => (IsPart(master, product.productNumber) ? "max_collection_parts_user_item_amount" : "max_user_item_amount",
                player.Items.GetValueOrDefault(product.productNumber)),
            _ => ("", 0),
        };
        return limit == "" ? int.MaxValue : Math.Max(0, master.Constant(limit) - held);
    }

    public static Product.WarnType Warning(Master master, Product product) => product.productType switch
    {
        Product.Type.Coin => Product.WarnType.CoinOverflow,
        Product.Type.Stone => Product.WarnType.StoneOverflow,
        Product.Type.Ruby => Product.WarnType.RubyOverflow,
        Product.Type.BattleItem => Product.WarnType.BattleItemOverflow,
        Product.Type.Soul => master.Souls[product.productNumber].type == Soul.Type.Common ? Product.WarnType.CommonSoulOverflow : Product.WarnType.SoulOverflow,
        _ => master.Items[product.productNumber].category switch
        {
            Item.Category.GachaTicket => Product.WarnType.GachaTicketOverflow,
            Item.Category.Fever => Product.WarnType.FeverItemOverflow,
            Item.Category.StarPiece => Product.WarnType.StarPieceOverflow,
            _ => Product.WarnType.ItemOverflow,
        },
    };

    static bool IsPart(Master master, int itemId) => master.Items[itemId].category == Item.Category.CollectionParts;
}
