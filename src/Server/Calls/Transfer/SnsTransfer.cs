namespace Halvo.Server;

sealed class SnsTransfer() : PostCall("user_transfer/sns_transfer", Access.Challenge)
{
    public override object? Answer(Request request)
    {
        var account = request.World.Accounts.ByLink(SnsConfirmToken.Type(request), request.Input.Text("sns_token")) ?? throw Refusal.Malformed();
        Moving.To(request, account, request.Input.Text("uuid"));
        return null;
    }
}
