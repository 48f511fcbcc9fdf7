using Halvo.Models.Data;

namespace Halvo.Server;

sealed class CodeConfirmTransfer() : PostCall("user_transfer/code_confirm_transfer", Access.Challenge)
{
    public override object Answer(Request request) => new CodeConfirmTransferResponse { transferStatus = Status(request).Status };

    public static (UserTransfer.CodeTransferStatus Status, Account? Account) Status(Request request)
    {
        var (accounts, input) = (request.World.Accounts, request.Input);
        var (userCode, code) = (input.Text("user_code").Trim(), input.Text("transfer_code").Trim());
        Refusal.When(request.World.Guesses.IsLocked(userCode, request.Now), "入力を続けて間違えたため、しばらくの間引き継ぎができません。10分ほど待ってからお試しください。");
        var account = accounts.ByUserCode(userCode);
        if (account != null && accounts.IsUsedCode(account, code)) return (UserTransfer.CodeTransferStatus.AlreadyUsedCode, null);
        if (account == null || !accounts.IsCode(account, code))
        {
            request.World.Guesses.Wrong(userCode, request.Now);
            return (UserTransfer.CodeTransferStatus.NotRegisteredCode, null);
        }
        return (accounts.ByUuid(input.Text("uuid")) == null ? UserTransfer.CodeTransferStatus.PossibleTransfer : UserTransfer.CodeTransferStatus.AlreadyPlayed, account);
    }
}
