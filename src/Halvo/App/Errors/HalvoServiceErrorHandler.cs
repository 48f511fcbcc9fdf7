using System;
using System.Collections;
using Ardun;
using Ardun.Net.Http;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Net;

namespace Halvo.Models;

/// <summary>Decides what the player sees when a server call has failed. The error table names the reaction.</summary>
public sealed class HalvoServiceErrorHandler : ErrorHandlerBase
{
    const string Title = "エラー";

    static GeneralPopupManager Popups => Managers.Get<GeneralPopupManager>();

    static SceneManager Scenes => Managers.Get<SceneManager>();

    public override bool CanHandleError(ErrorInfo info) => info.source == ErrorSource.Service
        || info.exception is WebException or EngineException or StatusCodeException or MaintenanceException;

    public override IEnumerator HandleError(string code, string id, ErrorInfo info)
    {
        switch (info.exception)
        {
            case MaintenanceException:
                MaintenanceNotice.Open();
                break;
            case StatusCodeException error:
                yield return React(error.errorData, error.statusCode, id);
                break;
            case ServiceFailedException { Response: JsonResponse answer } when info.source == ErrorSource.Service:
                yield return React(ErrorData.Get(answer.errorCode, answer.overrideMessage), code, id);
                break;
        }
    }

    static IEnumerator React(ErrorData errorData, string statusCode, string id)
    {
        StopBattle(errorData);
        switch (errorData.actionType)
        {
            // A retry is offered before; here its chances are used up.
            // The title is on its way: its tap tells what is wrong, and tries again.
            case Error.ActionType.ReturnToTop or Error.ActionType.UserRetry when LaunchScene.isStarting:
                Debug.Log($"起動中の通信エラー: {errorData.message}");
                break;
            case Error.ActionType.ReturnToTop or Error.ActionType.UserRetry:
                Scenes.CancelLoading(() => ReturnToTop(errorData.message + ErrorData.ReturnToTopSubMessage(statusCode, id)));
                break;
            case Error.ActionType.Close:
                yield return ErrorDialog.Show(Const.PopupTagErrorActionTypeClose, Title, errorData.message, "OK");
                break;
            case Error.ActionType.ReturnToMyPageTop:
                Scenes.CancelLoading(() => ReturnToMyPage(errorData.message));
                break;
            case Error.ActionType.ApplicationDecide:
                break;
            default:
                throw new ArgumentException($"Error {errorData.id} has the action {errorData.actionType}, which has no reaction.");
        }
    }

    /// <summary>A battle that the server no longer accepts ends at once.</summary>
    static void StopBattle(ErrorData errorData)
    {
        var message = errorData.errorId switch
        {
            ErrorData.ErrorId.BattleExpired => "バトルの有効期限が切れました。",
            ErrorData.ErrorId.BattleInvalidated => "バトルが無効になりました。",
            ErrorData.ErrorId.BattleCannotGetLock => errorData.message,
            _ => null,
        };
        if (message != null) BattleScene.instance?.OnCriticalError(message);
    }

    static void ReturnToTop(string message)
    {
        if (Popups.Contains(Const.PopupTagErrorActionTypeReturnToTop)) return;
        Debug.Log("ActionType.ReturnToTopの通信エラーを検出しました\nエラーポップアップを表示します");
        Popups.CloseAll();
        ErrorDialog.Create(Const.PopupTagErrorActionTypeReturnToTop, Title, message)
            .SetOkButtonText("OK")
            .OnClose(() =>
            {
                // The caller of the failed call may have had something to say, too, that leads elsewhere.
                Popups.Drop();
                TopScene.ReturnToTopSceneSafe();
            })
            .Open();
    }

    static void ReturnToMyPage(string message)
    {
        if (Popups.Contains(Const.PopupTagErrorActionTypeReturnToMyPage)) return;
        Popups.CloseAll();
        ErrorDialog.Create(Const.PopupTagErrorActionTypeReturnToMyPage, Title, message)
            .OnClose(() => Services.Get<UserService>().Userinfo(CancellationToken.None).OnCompleted((Operation _) => OpenMyPage()))
            .Open();
    }

    static void OpenMyPage()
    {
        var scenes = Scenes;
        scenes.ClearHistory();
        if (scenes.currentMainScene != typeof(MyPageScene) && scenes.currentMainScene != typeof(MyPageTopScene))
        {
            scenes.ChangeScene<MyPageScene>(null, true);
            return;
        }
        scenes.AddOnStartReloadScene(ShowLoading);
        scenes.AddOnFinishReloadScene(HideLoading);
        scenes.DestroyScene<MyPageTopScene>();
        scenes.ReloadScene(typeof(MyPageScene), null);
    }

    static void ShowLoading()
    {
        var shield = Managers.Get<HalvoShield>().loadingShield;
        if (!shield.isDisplaying) shield.Display(false);
        Scenes.RemoveOnStartReloadScene(ShowLoading);
    }

    static void HideLoading()
    {
        Managers.Get<HalvoShield>().loadingShield.Hide();
        Scenes.RemoveOnFinishReloadScene(HideLoading);
    }
}
