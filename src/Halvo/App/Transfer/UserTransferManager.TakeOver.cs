using System.Collections;
using Ardun;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Takes an account over to this device. What was played here before is forgotten.</summary>
public static partial class UserTransferManager
{
    const string RefusedMessage = "データ引き継ぎがユーザーによりキャンセルされました";

    /// <summary>By the outside account that holds its backup. Whoever started it lets the boot run again.</summary>
    public static Operation Transfer(UserTransfer.SnsType snsType, string token)
    {
        Debug.Log("【UserTransferManager】Transferが要求されました");
        return ScriptRunner.Run(Steps());

        IEnumerator Steps()
        {
            var check = Service.SnsConfirmTransfer(snsType, token);
            using (KeepTouchesAway()) yield return check;
            Require(check, "SnsConfirmTransferに失敗しました");
            if (AskBeforeTransfer(check.Result.transferStatus, snsType) is { } answer)
            {
                yield return answer;
                if (!answer.Result) throw new UserTransferFailedException(RefusedMessage);
            }
            var transfer = Service.SnsTransfer(snsType, token);
            using (KeepTouchesAway()) yield return transfer;
            Require(transfer, "UserTransferServiceに失敗しました");
            yield return ForgetThisDevice();
        }
    }

    /// <summary>By user code and transfer code. A wrong or used code is an answer, not a failure: it comes while the alert is still open.</summary>
    public static Operation<TransferResult> Transfer(string userCode, string transferCode)
    {
        Debug.Log("【UserTransferManager】Transferが要求されました");
        return ScriptRunner.Run<TransferResult>(Steps());

        IEnumerator Steps()
        {
            var check = Service.CodeConfirmTransfer(userCode, transferCode);
            using (KeepTouchesAway()) yield return check;
            Require(check, "SnsConfirmTransferに失敗しました");
            switch (check.Result.transferStatus)
            {
                case UserTransfer.CodeTransferStatus.PossibleTransfer:
                    break;
                case UserTransfer.CodeTransferStatus.AlreadyPlayed:
                    var answer = AskToOverwrite();
                    yield return answer;
                    if (!answer.Result) throw new UserTransferFailedException(RefusedMessage);
                    break;
                case UserTransfer.CodeTransferStatus.NotRegisteredCode:
                    TellNothingFound(transferCode);
                    yield return new TransferResult(false);
                    yield break;
                case UserTransfer.CodeTransferStatus.AlreadyUsedCode:
                    Tell("データ引き継ぎ失敗", $"[{transferCode}]はすでに使用済みのコードです");
                    yield return new TransferResult(false);
                    yield break;
                case var other:
                    throw new UserTransferFailedException($"Undefined SnsTransfer Status: {(int)other}");
            }
            var transfer = Service.CodeTransfer(userCode, transferCode);
            using (KeepTouchesAway()) yield return transfer;
            Require(transfer, "UserTransferServiceに失敗しました");
            yield return ForgetThisDevice();
            BaseScene.instance!.bootManager!.Reset();
            yield return new TransferResult(true);
        }
    }

    static Operation<bool>? AskBeforeTransfer(UserTransfer.SnsTransferStatus status, UserTransfer.SnsType snsType) => status switch
    {
        UserTransfer.SnsTransferStatus.PossibleTransfer => null,
        UserTransfer.SnsTransferStatus.AlreadyPlayed => AskToOverwrite(),
        UserTransfer.SnsTransferStatus.NotRegisteredToken => TellNothingFound(snsType.ToDisplayString()),
        _ => throw new UserTransferFailedException($"Undefined SnsTransfer Status: {(int)status}"),
    };

    static Operation<bool> AskToOverwrite() => Ask(
        "データ引き継ぎ確認", "すでにこの端末でプレイ中です。データを引き継ぐとこの端末で遊んでいたデータは上書きされます。データを引き継ぎますか？");

    static Operation<bool> TellNothingFound(string source) => Tell(
        "データ引き継ぎ失敗",
        $"[{source}]に紐づいたデータが存在しません。引き継ぎ元となる端末で「データのバックアップ」をおこなってください。「データのバックアップ」方法はヘルプをご確認ください。");

    static IEnumerator ForgetThisDevice()
    {
        if (BaseScene.instance!.bootManager is { } boot) yield return boot.WaitForStoring();
        UserService.DeleteUserData(keepUuid: true, keepSubdomain: true, keepSessionData: false);
    }

    public sealed record TransferResult(bool isSuccess);
}
