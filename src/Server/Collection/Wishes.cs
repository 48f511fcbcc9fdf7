using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The wish board. Computer players wish for something every 20 seconds and grant what players wish for.</summary>
sealed class Wishes(World world, DateTime now)
{
    public const string GiftText = "おねがい帳で届いたパーツ";
    const int Hours = 24, BotSeconds = 20, BotMinutes = 30, GrantSeconds = 60, MostAtOnce = 20;

    readonly Master master = world.Master;

    public static int ItemOf(Master master, int partsId) => master.Parts[partsId].itemId;

    public List<Entry<Wish>> Of(long userId) => world.Entries.List<Wish>(userId, EntryKind.Wish, now);

    public Entry<Wish> Make(long userId, int partsId, int amount) => world.Entries.Add(userId, EntryKind.Wish,
        new Wish { PartsId = partsId, Amount = amount, CreatedAt = now }, now.AddSeconds(GrantSeconds), now.AddHours(Hours));

    /// <summary>Open wishes of everybody else, newest first.</summary>
    public List<Entry<Wish>> Others(Player player)
    {
        var wishes = world.Entries.All<Wish>(EntryKind.Wish, now);
        if (wishes.Exists(wish => wish.Value.CreatedAt > now))
        {
            world.Entries.BringBack<Wish>(EntryKind.Wish, now);
            wishes = world.Entries.All<Wish>(EntryKind.Wish, now);
        }
        var newest = wishes.Find(wish => wish.Owner < Accounts.FirstId)?.Value.CreatedAt ?? now.AddSeconds(-BotSeconds * MostAtOnce);
        var parts = Tradable();
        var bots = world.Master.Bots.All.ToList();
        if (parts.Count > 0 && bots.Count > 0 && (now - newest).TotalSeconds >= BotSeconds)
        {
            var missing = Math.Min(MostAtOnce, (int)((now - newest).TotalSeconds / BotSeconds));
            for (var i = missing - 1; i >= 0; i--) AddBotWish(world.Dice.Pick(bots).id, world.Dice.Pick(parts).id, now.AddSeconds(-i * BotSeconds));
            wishes = world.Entries.All<Wish>(EntryKind.Wish, now);
        }
        return wishes.FindAll(wish => wish.Owner != player.Id && !wish.Value.HiddenFor.Contains(player.Id));
    }

    public List<CollectionPartsData> Tradable() =>
        master.Parts.All.Where(part => master.Collections[part.collectionId] is { isTradable: true } collection && Term.IsOpen(collection, now)).ToList();

    /// <summary>A computer player gives what was wished for; it lies in the present box.</summary>
    public void GrantBySomeone(Entry<Wish> wish)
    {
        world.Entries.Remove(wish.Id);
        if (wish.Owner < Accounts.FirstId) return;
        Gifts.Add(world, wish.Owner, new Prize(Product.Type.Item, ItemOf(master, wish.Value.PartsId), wish.Value.Amount), GiftText, now);
    }

    void AddBotWish(int botId, int partsId, DateTime at) => world.Entries.Add(botId, EntryKind.Wish,
        new Wish { PartsId = partsId, Amount = 1, CreatedAt = at }, expiresAt: at.AddMinutes(BotMinutes));
}
