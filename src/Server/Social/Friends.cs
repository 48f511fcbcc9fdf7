using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Friendships and requests for them. Computer players answer by themselves.</summary>
sealed class Friends(World world, DateTime now)
{
    public const int Limit = 50;
    const int AnswerSeconds = 20, RequestDays = 30;

    public static bool Are(Player player, long other) => player.Friends.Exists(friend => friend.UserId == other);

    public void Ask(long from, long to)
    {
        var isBot = to < Accounts.FirstId;
        world.Entries.Add(to, EntryKind.FriendRequest, new FriendRequest { From = from }, isBot ? now.AddSeconds(AnswerSeconds) : null, now.AddDays(RequestDays));
    }

    public List<Entry<FriendRequest>> Received(long userId) => world.Entries.List<FriendRequest>(userId, EntryKind.FriendRequest, now);

    public List<Entry<FriendRequest>> Sent(long userId) => world.Entries.All<FriendRequest>(EntryKind.FriendRequest, now).FindAll(request => request.Value.From == userId);

    public bool IsAsked(long from, long to) => Received(to).Exists(request => request.Value.From == from);

    public void Accept(Entry<FriendRequest> request)
    {
        Join(request.Value.From, request.Owner);
        Join(request.Owner, request.Value.From);
        world.Entries.Remove(request.Id);
    }

    public void BreakUp(long one, long other)
    {
        world.FindPlayer(one)?.Friends.RemoveAll(friend => friend.UserId == other);
        world.FindPlayer(other)?.Friends.RemoveAll(friend => friend.UserId == one);
    }

    /// <summary>Five friends and two offers for a new account.</summary>
    public void Welcome(Player player)
    {
        var bots = world.Master.Bots.All.Where(bot => bot.factionId == player.FactionId).OrderBy(bot => bot.strength).Take(7).ToList();
        foreach (var bot in bots.Take(5)) Join(player.Id, bot.id);
        foreach (var bot in bots.Skip(5)) Ask(bot.id, player.Id);
    }

    void Join(long who, long friend)
    {
        if (world.FindPlayer(who) is not { } player || Are(player, friend) || player.Friends.Count >= Limit) return;
        player.Friends.Add(new Friendship { UserId = friend, Since = now, IsNew = true });
        player.Record.Count(WorldCounter.FriendMade);
    }
}
