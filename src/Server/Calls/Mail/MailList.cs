using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class MailList() : GetCall("user/mail/list")
{
    const int PageSize = 20;

    public override object Answer(Request request)
    {
        var input = request.Input;
        var (older, newer) = (input.OptionalLong("older_than_user_mail_id") ?? long.MaxValue, input.OptionalLong("newer_than_user_mail_id") ?? 0);
        var mails = Filtered(request).FindAll(mail => mail.Id < older && mail.Id > newer);
        return new UserMailListResponse { mailList = mails.Take(PageSize).Select(mail => Mails.View(mail, request.People)).ToList() };
    }

    public static List<Entry<MailState>> Filtered(Request request)
    {
        var (category, filter) = ((Mail.CategoryType)request.Input.Int("category_type"), (Mail.FilterType)request.Input.Int("filter_type"));
        return request.World.Entries.List<MailState>(request.AccountId, EntryKind.Mail, request.Now).FindAll(mail =>
            (category == Mail.CategoryType.All || mail.Value.Category == category) && filter switch
            {
                Mail.FilterType.Unread => mail.Value is { IsRead: false, Type: Mail.Type.Receive },
                Mail.FilterType.Read => mail.Value is { IsRead: true, Type: Mail.Type.Receive },
                Mail.FilterType.Send => mail.Value.Type == Mail.Type.Send,
                _ => true,
            });
    }

    /// <summary>Null when it is gone: the oldest make room for new ones while they are still on the player's screen.</summary>
    public static Entry<MailState>? Own(Request request, long id)
    {
        var mail = request.World.Entries.Find<MailState>(id, EntryKind.Mail);
        return mail == null || mail.Owner == request.AccountId ? mail : throw Refusal.Malformed();
    }
}
