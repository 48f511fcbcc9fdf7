using System.Collections;
using Ardun;
using Ardun.ServiceModel;
using Ardun.Util;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>
/// Lets an account outlive its device: it is backed up to an outside account, or moved to another device by that account or by a code.
/// A step that fails or that the player refuses ends the operation with an exception; whoever started it shows nothing more.
/// </summary>
public static partial class UserTransferManager
{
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

    /// <summary>Makes the outside account the backup of this one.</summary>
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
            yield return Tell("バックアップ完了", "データのバックアップを完了しました。");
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
            "このアカウントはすでに他の端末でバックアップ設定が行われています。\nこのバックアップ設定を無効にして、本端末に対してバックアップを設定を行いますか？"),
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
}
