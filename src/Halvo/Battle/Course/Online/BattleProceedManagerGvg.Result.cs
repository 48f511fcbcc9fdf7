using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleProceedManagerGvg
{
    const string ArenaBackground = "adventure_background_rodiduderiz";

    IEnumerator CoResult(BattlePostInfoResponse? gvgResult, ArenaBattlePostInfoResponse? arenaResult)
    {
        // Somebody's last call may have been answered after his order.
        while (!master.IsAllActionCompleted(false)) yield return null;
        DebugUtil.Assert(_gvgLogic.isSettled && (gvgResult != null || arenaResult != null), "The battle has no result.");
        StopWatching();
        var background = LoadBackground(gvgResult);
        var result = arenaResult?.resultType ?? gvgResult!.resultType;
        master.OnDidBattleEnd(result);
        GoogleAnalyticsManager.analytics.TrackEvent("end_gvg", _gvgLogic.isArena ? "Arena" : "GvG", "is_win", result == Battle.ResultType.Win ? 1 : 0);
        if (arenaResult != null && result == Battle.ResultType.Win) ArenaReview.CountWin();
        battleScene.SetupResultHeader(gvgResult);
        yield return CoFinish(result, FindFriendNpcs(gvgResult, arenaResult), arenaResult != null ? arenaResult.ordealMissionInfo : gvgResult!.ordealMissionInfo);

        battleScene.ShowHeader();
        master.controlPlayerWindow.SetOverAvatarUiModeToTwoD(150);
        while (!background.IsCompleted) yield return null;
        var picture = background.Success ? background.Result?.AssetObject : null;
        Greet(EmoticonType.MultiPlayerId.Otsukare, master.playerController.friends, 2, 4);
        master.actionButtonWindow.CheckHided();
        yield return master.overlay.CoResultCommunication(master, gvgResult, arenaResult, picture);
        _emoticonReceivingEnd = true;
        master.actionButtonWindow.CheckHided();
        battleScene.DestroyChildScenes();
        if (gvgResult != null) yield return CoShow(battleScene.AddResultScene<BattleResultWindow>(new BattleResultWindowParam(this, gvgResult, picture)));
        else if (arenaResult!.privacyType == ArenaRoom.PrivacyType.Public) yield return CoShow(battleScene.AddResultScene<ArenaResultWindow>(new ArenaResultWindowParam(this, arenaResult, picture)));
        else RequestChangeScene<ArenaTopScene>(null);
    }

    /// <summary>The banner hides how the board gives way to the background. When it has gone, the missions are told.</summary>
    IEnumerator CoFinish(Battle.ResultType result, List<NpcData> npcs, OrdealMissionInfoData? ordeal)
    {
        var team = _gvgLogic.friendTeam!;
        yield return master.overlay.CoPlayResultFinishAnimation(master.overlay.emblemHolder.friend500, result, team.knockOutCount >= BattleDecision.KnockOutsNeeded, team.factionId, team.arenaTeam, npcs, BattleDecision.Tell(result, team, _gvgLogic.enemyTeam!), () =>
        {
            // The player may have gone back into the game meanwhile.
            if (IsDisposed) return;
            battleScene.ShowLoopingBackground(1);
            foreach (var player in master.playerController.players) player.DisposeAvatarAccessories();
        });
        if (ordeal == null) yield break;
        var isTold = false;
        battleScene.AddOrdealScene(() => isTold = true, ordeal);
        while (!isTold) yield return null;
    }

    IEnumerator CoShow<T>(Operation<T> load) where T : SceneRootBase, IBattleResultWindow
    {
        while (!load.IsCompleted) yield return null;
        _resultWindow = load.Result;
        _resultWindow?.Show();
    }

    List<NpcData> FindFriendNpcs(BattlePostInfoResponse? gvgResult, ArenaBattlePostInfoResponse? arenaResult)
    {
        var masters = arenaResult != null
            ? arenaResult.arenaRoomUsers.Where(user => _gvgLogic.friendTeam!.ContainsUserId(user.user.id)).Select(static user => user.mainCharacter?.characterMaster)
            : gvgResult!.roomUsers.Where(user => _gvgLogic.friendTeam!.ContainsUserId(user.user.id)).Select(static user => user.mainCharacter?.characterMaster);
        return [.. masters.Select(static master => master?.npc).OfType<NpcData>()];
    }

    Operation<Asset<Sprite>> LoadBackground(BattlePostInfoResponse? gvgResult) => gvgResult is { spot.spotData: { } spot }
        ? spot.LoadSpotAsync(battleScene.Object) : AdventureBackgroundMasterData.GetByABName(ArenaBackground)!.LoadAsync(battleScene.Object);
}
