using Halvo.Models.Data;

namespace Halvo.Server;

sealed class SnsConfirmTransfer() : PostCall("user_transfer/sns_confirm_transfer", Access.Challenge)
{
    public override object Answer(Request request)
    {
        var accounts = request.World.Accounts;
        return new SnsConfirmTransferResponse
        {
            transferStatus = accounts.ByLink(SnsConfirmToken.Type(request), request.Input.Text("sns_token")) == null ? UserTransfer.SnsTransferStatus.NotRegisteredToken
                : accounts.ByUuid(request.Input.Text("uuid")) == null ? UserTransfer.SnsTransferStatus.PossibleTransfer : UserTransfer.SnsTransferStatus.AlreadyPlayed,
        };
    }
}
