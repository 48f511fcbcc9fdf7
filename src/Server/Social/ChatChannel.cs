using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>One chat: that of a faction, its executives or a team. Computer players keep it alive.</summary>
sealed class ChatChannel(World world, EntryKind kind, int owner, int factionId, DateTime now)
{
    const int Kept = 300, PageSize = 30, MinutesBetween = 2, MostAtOnce = 8, AnswerSeconds = 10;

    public (List<Entry<ChatPost>> Posts, long? Next) Page(long? older, long? newer)
    {
        CatchUp();
        var posts = world.Entries.List<ChatPost>(owner, kind, now).FindAll(post => post.Id < (older ?? long.MaxValue) && post.Id > (newer ?? 0));
        return posts.Count > PageSize ? (posts.GetRange(0, PageSize), posts[PageSize - 1].Id) : (posts, null);
    }

    /// <summary>Somebody answers after a moment.</summary>
    public Entry<ChatPost> Post(ChatPost post)
    {
        var entry = Add(post);
        if (Talkers().Count > 0)
            world.Entries.Add(post.SenderId, EntryKind.Answer, new BotAnswer { Chat = kind, Channel = owner, FactionId = factionId }, now.AddSeconds(AnswerSeconds));
        return entry;
    }

    public void Answer() => Say(WorldLineKind.Answer, now);

    void CatchUp()
    {
        if (Talkers().Count == 0) return;
        var newest = world.Entries.List<ChatPost>(owner, kind, now, most: 1) is [var last] ? last.Value.CreatedAt : now.AddMinutes(-MinutesBetween * MostAtOnce);
        if (newest > now)
        {
            world.Entries.BringBack<ChatPost>(kind, now);
            return;
        }
        var missing = Math.Min(MostAtOnce, (int)((now - newest).TotalMinutes / MinutesBetween));
        var lines = kind switch
        {
            EntryKind.FactionChat => WorldLineKind.FactionChat,
            EntryKind.TeamChat => WorldLineKind.TeamChat,
            _ => WorldLineKind.ExecutiveChat,
        };
        for (var i = missing - 1; i >= 0; i--) Say(lines, now.AddMinutes(-i * MinutesBetween));
    }

    /// <summary>Nobody talks to himself, if there is somebody else, or repeats what can still be read, if there is something else to say.</summary>
    void Say(WorldLineKind lines, DateTime at)
    {
        var talkers = Talkers();
        if (talkers.Count == 0) return;
        var latest = world.Entries.List<ChatPost>(owner, kind, now, PageSize).ConvertAll(static post => post.Value);
        if (talkers.Count > 1 && latest.Count > 0) talkers.Remove(latest[0].SenderId);
        var words = Lines.Pick(world, lines, factionId, at, latest.ConvertAll(static post => post.Message ?? ""));
        Add(new ChatPost { SenderId = world.Dice.Pick(talkers), Message = words, CreatedAt = at });
    }

    Entry<ChatPost> Add(ChatPost post)
    {
        var entry = world.Entries.Add(owner, kind, post);
        foreach (var old in world.Entries.List<ChatPost>(owner, kind, now).Skip(Kept)) world.Entries.Remove(old.Id);
        return entry;
    }

    List<long> Talkers() => kind == EntryKind.TeamChat
        ? (world.Society.Find(owner)?.Members ?? []).Select(member => member.UserId).Where(id => id < Accounts.FirstId).ToList()
        : world.Master.Bots.All.Where(bot => bot.factionId == factionId).Select(bot => (long)bot.id).ToList();
}
