using System;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Games with other players: a room that still waits, a battle that runs, or one that has ended meanwhile.</summary>
public static partial class ResumeController
{
    const string SeeResult = "参戦していたバトルは終了しました。\n結果画面に遷移します";

    static void ResumeToGvg(ResumeResponse response, bool fromBattle)
    {
        var (arenaRoom, room, battle) = (response.arenaRoom, response.room, response.battle);
        if (arenaRoom == null && room is { status: Room.RoomStatus.Closed })
        {
            Ask(fromBattle, "参戦していたバトルは終了しました", () =>
                Scenes.ChangeScene<FactionTopScene>(new FactionTopScene.Param(FactionTopScene.DisplayView.BattleList, null, "")));
            return;
        }
        if (battle != null && !Enum.IsDefined(battle.status)) throw new InvalidOperationException($"Unknown BattleStatus:{battle.status}");
        if (arenaRoom == null && room != null)
        {
            if (!Enum.IsDefined(room.status)) throw new InvalidOperationException($"Unknown RoomStatus:{room.status}");
            if (room.status == Room.RoomStatus.InBattle) room = null;
            else battle = null;
        }
        // Until everybody has loaded it the battle belongs to its room.
        else if (battle is { status: Battle.BattleStatus.PrepareBeforeLoadingCompleted }) battle = null;
        var hasEnded = room == null && response.room == null && battle is { status: Battle.BattleStatus.Closed };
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
