using System.Linq;

namespace Halvo.Server;

sealed class MarkAsRead() : PostCall("user/mail/mark_as_read")
{
    public override object? Answer(Request request)
    {
        foreach (var mail in request.Input.Longs("user_mail_ids").Select(id => MailList.Own(request, id)).OfType<Entry<MailState>>())
        {
            mail.Value.IsRead = true;
            request.World.Entries.Save(mail);
        }
        return null;
    }
}
