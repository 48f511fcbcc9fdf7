using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>To friends only. Computer players write back.</summary>
sealed class SendMail() : PostCall("user/mail/send")
{
    const int AnswerSeconds = 30;

    public override object? Answer(Request request)
    {
        var (world, player, to) = (request.World, request.Player, request.Input.Long("target_user_id"));
        if (!Friends.Are(player, to)) throw new Refusal(Error.NotAFriend);
        var body = TypedText.Wide(request.Input.Text("body"), request.Master.Constant("max_mail_send_body_width"));
        Mails.Add(world, player.Id, new MailState { Body = body, UserId = to, Type = Mail.Type.Send, Category = Mail.CategoryType.Friend, IsRead = true }, request.Now);
        if (to >= Accounts.FirstId) Mails.Add(world, to, new MailState { Body = body, UserId = player.Id, Category = Mail.CategoryType.Friend }, request.Now);
        else world.Entries.Add(player.Id, EntryKind.Answer, new BotAnswer { From = to, FactionId = request.People.FactionOf(to) }, request.Now.AddSeconds(AnswerSeconds));
        return null;
    }
}
