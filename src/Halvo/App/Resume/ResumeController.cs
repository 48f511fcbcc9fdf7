using System;
using System.Collections;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Net;

namespace Halvo;

/// <summary>Asks the server where the player left off, and takes him there: home, or back into a room or a battle.</summary>
public static class ResumeController
{
    const int Retries = 3;
    const string BattleTitle = "バトル";
    const string ErrorTitle = "エラー";
    const string BackToBattle = "セーブデータがあるためバトルに復帰します。";

    const string SeeResult = "参戦していたバトルは終了しました。\n結果画面に遷移します";

    static SceneManager Scenes => Managers.Get<SceneManager>();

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
            else if (fetch.Exception is MaintenanceException) TopScene.ReturnToTopSceneUnlessTold();
            else OnFailed(ErrorData.GetFromException(fetch.Exception), fromBattle, retryCount);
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

    static void Tell(string title, string message, Action then) => Managers.Get<GeneralPopupManager>()
        .Create(GeneralPopupManager.PopupDesign.Circle)
        .SetTitle(title).SetMessage(message).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk).SetBackKeyDisable(true)
        .OnClose(then).Open();

    /// <summary>Whoever leaves the second screen comes to the first.</summary>
    static void Open<TBefore, T>(object param, bool isAddHistory = true) where TBefore : SceneRoot where T : SceneRoot
    {
        Scenes.AddLastHistory(typeof(TBefore));
        Scenes.ChangeScene<T>(param, isAddHistory);
    }

    // Games with other players: a room that still waits, a battle that runs, or one that has ended meanwhile.

    static void ResumeToGvg(ResumeResponse response, bool fromBattle)
    {
        var (arenaRoom, room, battle) = (response.arenaRoom, response.arenaRoom == null ? response.room : null, response.battle);
        if (room is { status: Room.RoomStatus.Closed })
        {
            Ask(fromBattle, "参戦していたバトルは終了しました", () =>
                Scenes.ChangeScene<FactionTopScene>(new FactionTopScene.Param(FactionTopScene.DisplayView.BattleList, null, "")));
            return;
        }
        var hasRoom = room != null;
        if (battle != null && !Enum.IsDefined(battle.status)) throw new InvalidOperationException($"Unknown BattleStatus:{battle.status}");
        if (room != null)
        {
            if (!Enum.IsDefined(room.status)) throw new InvalidOperationException($"Unknown RoomStatus:{room.status}");
            if (room.status == Room.RoomStatus.InBattle) room = null;
            else battle = null;
        }
        // Until everybody has loaded it the battle belongs to its room.
        else if (battle is { status: Battle.BattleStatus.PrepareBeforeLoadingCompleted }) battle = null;
        var hasEnded = !hasRoom && battle is { status: Battle.BattleStatus.Closed };
        Ask(fromBattle, hasEnded ? SeeResult : BackToBattle, () => Connect(response.resumeTarget, arenaRoom, room, battle, response.userArenaRank));
    }

    static void Connect(Battle.ResumeTarget target, ArenaRoomData? arenaRoom, RoomInfoForResumeData? room, BattleInfoForResumeData? battle, UserArenaRankData? rank)
    {
        var shield = new ShieldObject(ShieldObject.Type.Clear);
        HalvoMultiplayerServiceManager.Instance.ConnectAsync().OnCompleted(connect =>
        {
            shield.Dispose();
            if (!connect.Success) Tell(ErrorTitle, "接続に失敗しました。", () => Scenes.ReloadScene(typeof(TopScene)));
            else if (arenaRoom != null && battle == null) OpenArenaRoom(ArenaMatchingScene.SceneParam.Of(arenaRoom, rank));
            else if (room != null) Open<FactionTopScene, BattleMatchingScene>(new BattleMatchingScene.SceneParam(room.id));
            else if (battle != null) OpenBattle(battle, rank);
            else if (target == Battle.ResumeTarget.Arena) OpenArenaRoom(new ArenaMatchingScene.SceneParam(rank));
            else Open<FactionTopScene, BattleMatchingScene>(new BattleMatchingScene.SceneParam(null));
        });
    }

    static void OpenArenaRoom(ArenaMatchingScene.SceneParam param) => Open<ArenaTopScene, ArenaMatchingScene>(param, isAddHistory: false);

    static void OpenBattle(BattleInfoForResumeData battle, UserArenaRankData? rank)
    {
        var kind = !battle.isArena ? BattleScene.GvgType.Gvg
            : rank != null && TutorialUtil.CheckIsTutorialArena(rank) ? BattleScene.GvgType.TutorialArena
            : BattleScene.GvgType.Arena;
        var param = new BattleScene.SceneParam(battle.id, battle.status, kind, isResume: true, battle.initPosCanBeSetUntil);
        if (battle.isArena) Open<ArenaTopScene, BattleScene>(param);
        else Open<FactionTopScene, BattleScene>(param);
    }
}
