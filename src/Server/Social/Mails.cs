using System;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>The mail box of a player.</summary>
static class Mails
{
    const int Kept = 200;

    public static void Add(World world, long owner, MailState mail, DateTime now)
    {
        mail.CreatedAt = now;
        world.Entries.Add(owner, EntryKind.Mail, mail);
        foreach (var old in world.Entries.List<MailState>(owner, EntryKind.Mail, now).Skip(Kept).Where(static old => CanDelete(old.Value))) world.Entries.Remove(old.Id);
    }

    /// <summary>The codes stand nowhere else: they stay.</summary>
    public static bool CanDelete(MailState mail) => mail.Category != Mail.CategoryType.Admin;

    /// <summary>Tells the user code and a transfer code, which no call hands out. A mail with an older code goes: it is of no use any more.</summary>
    public static void SendCodes(World world, Player player, DateTime now)
    {
        if (world.Master.World.starter is not { mailBody: { } body } starter) return;
        var code = world.Accounts.NewTransferCode(player.Id);
        foreach (var old in world.Entries.List<MailState>(player.Id, EntryKind.Mail, now).Where(old => !CanDelete(old.Value) && old.Value.Body.Contains(player.UserCode))) world.Entries.Remove(old.Id);
        Add(world, player.Id, new MailState { NpcId = starter.mailNpcId, Subject = starter.mailSubject, Body = string.Format(body, player.UserCode, code), Category = Mail.CategoryType.Admin }, now);
    }

    /// <summary>Friends say hello, the administration follows.</summary>
    public static void Welcome(World world, Player player, DateTime now)
    {
        var greetings = Lines.Of(world.Master, WorldLineKind.MailGreeting, player.FactionId);
        foreach (var (friend, text) in player.Friends.Take(2).Zip(greetings))
            Add(world, player.Id, new MailState { Body = text, UserId = friend.UserId, Category = Mail.CategoryType.Friend }, now);
        SendCodes(world, player, now);
    }

    public static UserMailData View(Entry<MailState> mail, People people) => new()
    {
        id = mail.Id,
        subject = mail.Value.Subject,
        body = mail.Value.Body,
        createdAt = mail.Value.CreatedAt,
        type = mail.Value.Type,
        categoryType = mail.Value.Category,
        npcId = mail.Value.NpcId,
        userData = mail.Value.UserId is { } other ? people.Of<UserMinimumData>(other) : null,
        canDelete = CanDelete(mail.Value),
        isRead = mail.Value.IsRead,
    };

    public static int Unread(World world, long owner, DateTime now) =>
        world.Entries.List<MailState>(owner, EntryKind.Mail, now).Count(mail => !mail.Value.IsRead && mail.Value.Type == Mail.Type.Receive);
}
