using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>An account has one link; a new one takes its place.</summary>
sealed class SnsSaveToken() : PostCall("user_transfer/sns_save_token")
{
    public override object? Answer(Request request)
    {
        Refusal.When(SnsConfirmToken.Status(request) == UserTransfer.SnsTokenStatus.AlreadyUsedToken, "このアカウントはすでに他のデータと連携しています。");
        request.World.Accounts.Link(request.AccountId, SnsConfirmToken.Type(request), request.Input.Text("sns_token"));
        return null;
    }
}
