/*
 * Gathers programs that poll with Ask until enough of them are there, then starts one battle for
 * them all. A newcomer becomes a Guest with a place from FreePlace; once the wait is over, Begin
 * seats the guests, fills the gaps through Computer and starts the match. The number then waits in
 * begun until each guest asks again. Nothing here locks: DeveloperSwitches.Meet calls Ask inside
 * the gate, and another caller would have to do the same.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Programs that want to fight in one battle ask again and again until it has begun. Computer players take the free places.</summary>
sealed class Meetings(World world)
{
    /// <summary>
    /// Places 0 to 2 are the left side and 3 to 5 the right, so place / Side tells the side.
    /// </summary>
    const int Side = 3, Places = 2 * Side, PatienceSeconds = 10;

    sealed class Guest
    {
        public required long UserId { get; init; }
        public required int Place { get; init; }
        public required MeetingWish Wish { get; init; }
        public DateTime SeenAt { get; set; }
    }

    /// <summary>
    /// In order of arrival, which matters: the first one of a kind of battle is its host, and his
    /// wish rules.
    /// </summary>
    readonly List<Guest> guests = [];
    /// <summary>
    /// Battles by user that were started by someone else's call and are not yet fetched.
    /// </summary>
    readonly Dictionary<long, long> begun = [];
    /// <summary>
    /// When the latest newcomer came; asking again does not move it, so the wait can run out.
    /// </summary>
    DateTime last;

    /// <returns>The battle, once it has begun; 0 before.</returns>
    public long Ask(long userId, MeetingWish wish)
    {
        var now = world.Clock.Now;
        // A number is handed out once. Asking after that joins a new meeting.
        if (begun.Remove(userId, out var battle)) return battle;
        // Whoever has been silent for more than ten seconds of the world's clock loses his place,
        // so programs must poll faster than that.
        guests.RemoveAll(guest => (now - guest.SeenAt).TotalSeconds > PatienceSeconds);
        if (guests.Find(guest => guest.UserId == userId) is { } known) known.SeenAt = now;
        else if (guests.Count < Places)
        {
            guests.Add(new Guest { UserId = userId, Place = FreePlace(wish.Place), Wish = wish, SeenAt = now });
            last = now;
        }
        // Everybody waits as the first one of his kind of battle wanted to.
        var together = guests.FindAll(guest => guest.Wish.IsArena == wish.IsArena);
        // Six begin at once, whatever was wished. Otherwise, with Seconds 5 and Players 2, a
        // second guest who comes at second 3 makes the battle due from second 8.
        var isDue = together.Count == Places || (now - last).TotalSeconds >= together[0].Wish.Seconds && together.Count >= together[0].Wish.Players;
        // Someone who found all places taken is not among the guests; he gets 0 and starts
        // nothing.
        if (!isDue || !together.Exists(guest => guest.UserId == userId)) return 0;
        var id = Begin(together, now);
        // After Begin, so that the guests keep their places if it throws and the next call can try
        // again.
        guests.RemoveAll(together.Contains);
        foreach (var guest in together) begun[guest.UserId] = id;
        return begun.Remove(userId, out battle) ? battle : 0;
    }

    int FreePlace(int? wanted)
    {
        var onLeft = guests.Count(static guest => guest.Place < Side);
        // Without a wish the first goes to 0, the second to 3, as the left then has more than
        // half, and the third to 0 again, which the loop moves on to 1. The loop ends because Ask
        // comes here only while a place is free.
        var place = Math.Clamp(wanted ?? (onLeft * 2 > guests.Count ? Side : 0), 0, Places - 1);
        while (guests.Exists(guest => guest.Place == place)) place = (place + 1) % Places;
        return place;
    }

    long Begin(List<Guest> together, DateTime now)
    {
        var (host, wish) = (world.Player(together[0].UserId), together[0].Wish);
        // A player may still sit in former lobbies; these are removed whole before he joins the
        // new one.
        foreach (var guest in together)
            while (world.Lobbies.Of(guest.UserId) is { } former) world.Lobbies.All.Remove(former);
        var lobby = wish.IsArena ? ArenaHost.Make(world, host, ArenaRoom.PrivacyType.Public, now)
            : FactionHost.Make(world, host, Room.PrivacyType.Public, new Wars(world, now).Of(host.FactionId).FirstOrDefault()?.id ?? 0, now);
        lobby.OwnerId = host.Id;
        var members = new LobbyMember[Places];
        foreach (var guest in together) members[guest.Place] = Member(world.Player(guest.UserId), guest.Wish.Loan, now);
        var enemy = world.Master.Document.factions.First(faction => faction.id != host.FactionId).id;
        // Computer players on the host's side share his faction: if he sits at 4, those at 3 and 5
        // do. The array is passed while it fills, so each choice can take those already seated
        // into account.
        for (var place = 0; place < Places; place++) members[place] ??= Computer(wish, place, place / Side == together[0].Place / Side ? host.FactionId : enemy, members, now);
        lobby.Members.AddRange(members);
        // A refusal becomes an exception, which reaches the program as a failed call and not as 0,
        // the sign to go on waiting.
        if (!LobbyHost.Of(world, lobby, now).Begin(new Match(lobby, members[..Side], members[Side..]) { IsLeftFirst = wish.IsLeftFirst, IsEndless = wish.Loan.IsEndless }))
            throw new InvalidOperationException("No battle can be had now.");
        return lobby.BattleId!.Value;
    }

    LobbyMember Member(Player player, Loan loan, DateTime now)
    {
        // An empty loan means the player's own first three characters. The first of the party
        // leads, so there must be at least one.
        var party = (loan.IsEmpty ? player : loan.Owner(world.Master, player)).Characters.Take(Side).Select(fighter => fighter.Id).ToList();
        return new LobbyMember { UserId = player.Id, CharacterIds = party, CharacterId = party[0], JoinedAt = now, ChangedAt = now, Loan = loan.IsEmpty ? null : loan, HasRented = !loan.IsEmpty };
    }

    LobbyMember Computer(MeetingWish wish, int place, int factionId, LobbyMember?[] present, DateTime now)
    {
        var bot = Party.Bot(world, 1, wish.IsArena ? null : factionId, [.. present.OfType<LobbyMember>()], [], now) ?? throw new InvalidOperationException("There are no computer players.");
        // No wish for this place reads as 0 and leaves the computer player as it was drawn.
        if (wish.Computers.GetValueOrDefault(place) is not (> 0 and var kind)) return bot;
        // A copy of the host's loan with the leader replaced: level, gear and seed stay, and
        // Loan.Owner adds companions of other jobs.
        var loan = wish.Loan with { Characters = [kind] };
        var party = loan.Owner(world.Master, Party.Owner(world, bot, now)).Characters.ConvertAll(fighter => fighter.Id);
        (bot.Loan, bot.HasRented, bot.CharacterIds, bot.CharacterId) = (loan, true, party, party[0]);
        return bot;
    }
}
