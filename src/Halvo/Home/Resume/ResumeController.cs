using System;
using System.Collections;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Asks the server where the player left off, and takes him there: home, or back into a room or a battle.</summary>
public static partial class ResumeController
{
    const int Retries = 3;
    const string BattleTitle = "バトル";
    const string ErrorTitle = "エラー";
    const string BackToBattle = "セーブデータがあるためバトルに復帰します。";

    static SceneManager Scenes => ServiceLocator.Current.GetInstance<SceneManager>();

    /// <param name="fromBattle">A battle has been restarted: the player expects to go on, so he is not asked.</param>
    public static void Resume(bool fromBattle) => FetchResume(fromBattle, Retries);

    static void FetchResume(bool fromBattle, int retryCount)
    {
        var shield = new ShieldObject(ShieldObject.Type.Clear);
        var fetch = Services.Get<UserService>().Resume();
        fetch.OnCompleted(_ =>
        {
            shield.Dispose();
            if (fetch.Success) ScriptRunner.Run(CoWaitMasterDataAndResume(fetch.Result!, fromBattle));
            else OnFailed(fetch.Exception is { } failure ? ErrorData.GetFromException(failure) : null, fromBattle, retryCount);
        });
    }

    static void OnFailed(ErrorData? error, bool fromBattle, int retryCount)
    {
        // The room is just being cancelled.
        if (error?.id == (int)ErrorData.ErrorId.RoomMatchingCancelGetLockFailed && retryCount > 0) FetchResume(fromBattle, retryCount - 1);
        else if (error?.actionType != Error.ActionType.ReturnToTop) Tell(ErrorTitle, "再開に失敗したためタイトル画面に戻ります", TopScene.ReturnToTopSceneSafe);
    }

    /// <summary>Home waits for itself; a battle needs to know the world before it opens.</summary>
    static IEnumerator CoWaitMasterDataAndResume(ResumeResponse response, bool fromBattle)
    {
        while (response.resumeTarget != Battle.ResumeTarget.None && BaseScene.instance?.bootManager is { isMasterDataLoaded: false, failed: false }) yield return null;
        ResumeImpl(response, fromBattle);
    }

    static void ResumeImpl(ResumeResponse response, bool fromBattle)
    {
        switch (response.resumeTarget)
        {
            case Battle.ResumeTarget.None when fromBattle:
                Tell(ErrorTitle, "バトルの再開に失敗したため、マイページに戻ります。", GoHome);
                break;
            case Battle.ResumeTarget.None:
                GoHome();
                break;
            case Battle.ResumeTarget.Pve:
                Ask(fromBattle, BackToBattle, () => Open<StoryTopScene, BattleScene>(new BattleScene.SceneParam(response.questBattle!)));
                break;
            case Battle.ResumeTarget.Gvg or Battle.ResumeTarget.Arena:
                ResumeToGvg(response, fromBattle);
                break;
            default:
                throw new InvalidOperationException($"Unknown resumeTarget: {response.resumeTarget}");
        }
    }

    static void GoHome() => Scenes.ChangeScene<MyPageScene>();

    static void Ask(bool fromBattle, string message, Action action)
    {
        if (fromBattle) action();
        else Tell(BattleTitle, message, action);
    }

    static void Tell(string title, string message, Action then) => ServiceLocator.Current.GetInstance<GeneralPopupManager>()
        .Create(GeneralPopupManager.PopupDesign.Circle)
        .SetTitle(title).SetMessage(message).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk).SetBackKeyDisable(true)
        .OnClose(then).Open();

    /// <summary>Whoever leaves the second screen comes to the first.</summary>
    static void Open<TBefore, T>(object param, bool isAddHistory = true) where TBefore : SceneRoot where T : SceneRoot
    {
        Scenes.AddLastHistory(typeof(TBefore));
        Scenes.ChangeScene<T>(param, isAddHistory);
    }
}
