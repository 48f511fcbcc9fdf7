using System.Collections;
using Ardun;
using Ardun.ServiceModel;
using Ardun.Util;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>
/// Leads back to an account that this machine's server holds: by an outside account to which it was tied, or by a code.
/// A step that fails or that the player refuses ends the operation with an exception; whoever started it shows nothing more.
/// </summary>
public static class UserTransferManager
{
    /// <summary>What the words of the backup leave open on a machine whose server runs inside the game.</summary>
    const string OnlyHere = "記録があるのは、このパソコンの中だけです。\n別のパソコンへは、フォルダーごとコピーしてください。";

    const string RefusedMessage = "データ引き継ぎがユーザーによりキャンセルされました";

    public delegate void OnCompleteGoogleLogin(bool isSuccess, string token);

    public delegate void OnCompleteLineLogin(bool isSuccess, string token);

    static UserTransferService Service => Services.Get<UserTransferService>();

    public static void RequestGoogleLogin(OnCompleteGoogleLogin onComplete)
    {
        Debug.Log("【UserTransferManager】GoogleLoginが要求されました");
        BaseScene.instance!.googleSigninManager.Signin((isSuccess, userId, _) =>
            onComplete(isSuccess, isSuccess ? DigestUtill.HmacSha256Hex(userId, Config.GOOGLE_TRANSFER_SALT) : ""));
    }

    public static void RequestLineLogin(OnCompleteLineLogin onComplete)
    {
        Debug.Log("【UserTransferManager】LineLoginが要求されました");
        BaseScene.instance!.lineLoginManager.Login((isSuccess, userId) =>
        {
            var token = isSuccess ? DigestUtill.HmacSha256Hex(userId, Config.LINE_TRANSFER_SALT) : "";
            PopupUtil.ShowAlert("Lineログイン", isSuccess ? "Lineログインに成功しました" : "Lineログインに失敗しました").OnClose(() => onComplete(isSuccess, token));
        });
    }

    /// <summary>Ties the outside account to this one. Nothing leaves the machine, and the messages say so.</summary>
    public static Operation SaveToken(UserTransfer.SnsType snsType, string token)
    {
        Debug.Log("【UserTransferManager】SaveTokenが要求されました");
        return ScriptRunner.Run(Steps());

        IEnumerator Steps()
        {
            var check = Service.SnsConfirmToken(snsType, token);
            yield return check;
            Require(check, "UserTransferServiceに失敗しました");
            if (AskBeforeSaving(check.Result.tokenStatus) is { } answer)
            {
                yield return answer;
                if (!answer.Result) throw new UserTransferFailedException("SaveTokenがユーザー操作によりキャンセルされました");
            }
            var save = Service.SnsSaveToken(snsType, token);
            yield return save;
            Require(save, "SnsSaveTokenに失敗しました");
            yield return Tell("バックアップ完了", "データのバックアップを完了しました。\n" + OnlyHere);
        }
    }

    /// <summary>Null when nothing stands in the way.</summary>
    static Operation<bool>? AskBeforeSaving(UserTransfer.SnsTokenStatus status) => status switch
    {
        UserTransfer.SnsTokenStatus.Registrable => null,
        UserTransfer.SnsTokenStatus.Registered => Tell("バックアップ済み", "すでにこのアカウントでデータのバックアップが完了しています。"),
        UserTransfer.SnsTokenStatus.AnotherTokenRegistered => Ask(
            "バックアップ確認", "既にバックアップ設定が行われています。\nこのアカウントでバックアップを設定を行いますか？"),
        UserTransfer.SnsTokenStatus.AlreadyUsedToken => Ask(
            "バックアップ確認",
            "このアカウントはすでに他の端末でバックアップ設定が行われています。\nこのバックアップ設定を無効にして、本端末に対してバックアップを設定を行いますか？\n（無効にした記録へ戻るには、引き継ぎコードが必要です）"),
        _ => throw new UserTransferFailedException($"Undefined SnsTokenStatus:{(int)status}"),
    };

    static Operation<bool> Ask(string title, string message)
    {
        var source = new OperationCompletionSource<bool>();
        PopupUtil.ShowConfirm(title, message, isOk => source.SetResult(isOk));
        return source.Operation;
    }

    /// <summary>Says why it does not go on: the answer is always no.</summary>
    static Operation<bool> Tell(string title, string message)
    {
        var source = new OperationCompletionSource<bool>();
        PopupUtil.ShowAlert(title, message).OnClose(() => source.SetResult(false));
        return source.Operation;
    }

    static void Require(Operation call, string failure)
    {
        if (!call.Success) throw call.Exception ?? new UserTransferFailedException(failure);
    }

    static ShieldObject KeepTouchesAway() => new(ShieldObject.Type.Clear);

    // Takes an account over to this device. What was played here before is forgotten.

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
        $"[{source}]に紐づいたデータが存在しません。引き継ぎ元となる端末で「データのバックアップ」をおこなってください。「データのバックアップ」方法はヘルプをご確認ください。\n\n" + OnlyHere);

    static IEnumerator ForgetThisDevice()
    {
        while (BaseScene.instance!.bootManager is { isStoring: true }) yield return null;
        UserService.DeleteUserData(keepUuid: true, keepSubdomain: true, keepSessionData: false, isMoving: true);
    }

    public sealed record TransferResult(bool isSuccess);
}
