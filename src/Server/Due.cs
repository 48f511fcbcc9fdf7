using System;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>What happens by itself when its time has come.</summary>
static class Due
{
    public static void Settle(World world, long id, EntryKind kind, DateTime now)
    {
        switch (kind)
        {
            case EntryKind.FriendRequest when world.Entries.Find<FriendRequest>(id, kind) is { } request:
                new Friends(world, now).Accept(request);
                break;
            case EntryKind.JoinRequest when world.Entries.Find<JoinRequest>(id, kind) is { } request:
                new JoinRequests(world, now).Accept(request);
                break;
            case EntryKind.Scout when world.Entries.Find<ScoutOffer>(id, kind) is { } offer:
                new Scouting(world, now).AnswerFor(offer);
                break;
            case EntryKind.Wish when world.Entries.Find<Wish>(id, kind) is { } wish:
                new Wishes(world, now).GrantBySomeone(wish);
                break;
            case EntryKind.Answer when world.Entries.Find<BotAnswer>(id, kind) is { } answer:
                world.Entries.Remove(id);
                Answer(world, answer, now);
                break;
            default:
                throw new InvalidOperationException($"Nothing is due with {kind}.");
        }
    }

    static void Answer(World world, Entry<BotAnswer> answer, DateTime now)
    {
        var value = answer.Value;
        if (value.Chat is { } chat) new ChatChannel(world, chat, value.Channel, value.FactionId, now).Answer();
        else
        {
            var read = world.Entries.List<MailState>(answer.Owner, EntryKind.Mail, now).ConvertAll(static mail => mail.Value.Body);
            Mails.Add(world, answer.Owner, new MailState
            {
                Body = Lines.Pick(world, WorldLineKind.MailAnswer, value.FactionId, now, read), UserId = value.From, Category = Mail.CategoryType.Friend,
            }, now);
        }
    }
}
