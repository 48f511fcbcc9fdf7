using Halvo.Models.Data;

namespace Halvo.Server;

sealed class DeleteMail() : PostCall("user/mail/delete")
{
    public override object Answer(Request request)
    {
        request.World.Entries.Remove(MailList.Own(request, request.Input.Long("user_mail_id")).Id);
        return new UserMailDeleteResponse { mailList = MailList.Filtered(request).ConvertAll(mail => Mails.View(mail, request.People)) };
    }
}
