using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A player's present box as a client asks for it: filtered, sorted, page by page.</summary>
sealed class GiftBox(Request request)
{
    const int ByLimit = 2;

    // All: a full purse leaves hundreds of presents a month here, and what is wanted may lie below them.
    readonly List<Entry<UserGiftData>> all = request.World.Entries.List<UserGiftData>(request.AccountId, EntryKind.Gift, request.Now, int.MaxValue);

    public int Count => all.Count;

    public (PagerData Pager, List<UserGiftData> Gifts) Page()
    {
        var input = request.Input;
        var filter = input.Longs("filter_types").Select(type => (Gift.FilterType)type).ToHashSet();
        var gifts = all.ConvertAll(View);
        if (filter.Count > 0) gifts = gifts.FindAll(gift => filter.Contains(Category(gift)));
        var byLimit = input.OptionalInt("sort_type") == ByLimit;
        var keyed = gifts.OrderBy(gift => byLimit && gift.expiresAt == null);
        DateTime? Key(UserGiftData gift) => byLimit ? gift.expiresAt : gift.createdAt;
        var sorted = input.OptionalInt("sort_order") == (int)Sort.OrderType.Asc
            ? keyed.ThenBy(Key).ThenBy(gift => gift.id).ToList()
            : keyed.ThenByDescending(Key).ThenByDescending(gift => gift.id).ToList();
        return Pages.Cut(sorted, input.OptionalInt("page"), all.Count);
    }

    static UserGiftData View(Entry<UserGiftData> entry)
    {
        entry.Value.id = entry.Id;
        return entry.Value;
    }

    Gift.FilterType Category(UserGiftData gift)
    {
        var master = request.Master;
        return gift.productType switch
        {
            Product.Type.Coin => Gift.FilterType.Coin,
            Product.Type.Stone => Gift.FilterType.Stone,
            Product.Type.BattleItem => Gift.FilterType.BattleItem,
            Product.Type.SkillCard => Gift.FilterType.SkillCard,
            Product.Type.Ruby => Gift.FilterType.Ruby,
            Product.Type.UserSymbol => Gift.FilterType.UserSymbol,
            Product.Type.Soul => master.Souls[gift.productNumber].type == Soul.Type.Common ? Gift.FilterType.CommonSoul : Gift.FilterType.Soul,
            Product.Type.Item => master.Items[gift.productNumber].category switch
            {
                Item.Category.GachaTicket => Gift.FilterType.GachaTicket,
                Item.Category.Fever => Gift.FilterType.FeverItem,
                Item.Category.StarPiece => Gift.FilterType.StarPiece,
                Item.Category.RecoverTirednessItem => Gift.FilterType.RecoverTirednessItem,
                _ => Gift.FilterType.Item,
            },
            _ => Gift.FilterType.Item,
        };
    }
}
