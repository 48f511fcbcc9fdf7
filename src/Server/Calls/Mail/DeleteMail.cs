using Halvo.Models.Data;

namespace Halvo.Server;

sealed class DeleteMail() : PostCall("user/mail/delete")
{
    public override object Answer(Request request)
    {
        if (MailList.Own(request, request.Input.Long("user_mail_id")) is { } mail && Mails.CanDelete(mail.Value)) request.World.Entries.Remove(mail.Id);
        return new UserMailDeleteResponse { mailList = MailList.Filtered(request).ConvertAll(left => Mails.View(left, request.People)) };
    }
}
