namespace Halvo.Server;

/// <summary>An account has one link, and a link leads to one account: the older ones go.</summary>
sealed class SnsSaveToken() : PostCall("user_transfer/sns_save_token")
{
    public override object? Answer(Request request)
    {
        request.World.Accounts.Link(request.AccountId, SnsConfirmToken.Type(request), request.Input.Text("sns_token"));
        return null;
    }
}
