namespace Halvo.Server;

/// <summary>Uses the code up; a mail brings the next one.</summary>
sealed class CodeTransfer() : PostCall("user_transfer/code_transfer", Access.Challenge)
{
    public override object? Answer(Request request)
    {
        if (CodeConfirmTransfer.Status(request) is not { Account: { } account }) throw Refusal.Rule("ユーザーコードまたは引き継ぎコードが正しくありません。");
        Moving.To(request, account, request.Input.Text("uuid"));
        request.World.Accounts.UseCode(account);
        Mails.SendCodes(request.World, request.World.Player(account.Id), request.Now);
        return null;
    }
}
