using System.Collections;
using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>A boss loses his temper; others come to help him.</summary>
public sealed partial class BattleProceedManagerPve
{
    IEnumerator CoBuchikire(BattleCoreCharacter boss, bool beforeMyOrder)
    {
        DebugUtil.Assert(boss.IsActive(), "ボスが死んでるのにブチキレが出たよ!");
        if (!boss.IsActive() || master.playerController.Find(boss.id) is not { } player) yield break;
        master.SetPause(BattleGameMaster.PauseSlot.CutIn, true);
        var (camera, cell) = (master.stageScene.cameraController, player.viewPosition);
        camera.limitEnabled = camera.userControlEnabled = false;
        camera.Save();
        camera.FocusBox(cell.x, cell.x, cell.y, cell.y, 1.6f);
        player.ShowBuchikireFire();
        player.SetFireInRealtime(true);
        master.OnSpeakEvent(BattleSpeakManager.Type.Buchikire, boss, null, null, null);
        // The rest of the battle holds its breath, the camera does not.
        var cutIn = new UserCoroutine(master.overlay.CoPlayBossBuchikireCutIn(null, boss.npc, _pveLogic.enemyTeam!.factionId));
        while (cutIn.MoveNext())
        {
            camera.UpdatePerFrame(master.IsUserPaused() ? 0 : Time.Delta);
            yield return null;
        }
        camera.Load();
        camera.limitEnabled = camera.userControlEnabled = true;
        // It was on its way to the player's view when the boss cut in.
        if (beforeMyOrder) camera.FocusTurn(_pveLogic);
        player.SetFireInRealtime(false);
        master.SetPause(BattleGameMaster.PauseSlot.CutIn, false);
    }

    IEnumerator CoReinforce(IReadOnlyList<BattleCoreCharacter>? callers, IReadOnlyList<BattleCoreCharacter> callees)
    {
        yield return master.playerController.CoRefresh(master);
        if (callers is { Count: > 0 })
        {
            foreach (var caller in callers)
            {
                if (master.playerController.Find(caller.id) is not { } player) continue;
                player.OnDidReinforcementCall();
                master.OnSpeakEvent(BattleSpeakManager.Type.EnemyCall, caller, null, null, null);
            }
            yield return UserCoroutine.CoWait(2.5f);
        }
        var camera = master.stageScene.cameraController;
        camera.Save();
        var hasSpoken = false;
        foreach (var callee in callees)
        {
            if (master.playerController.Find(callee.id) is { } player)
            {
                // Whoever looks at the whole board sees him, and does not turn away from the others.
                camera.KeepTurn(_pveLogic);
                player.Appear(master.FindEntry(callee.position.x < _pveLogic.myCharacter!.position.x), null);
                if (!hasSpoken) master.OnSpeakEvent(BattleSpeakManager.Type.EnemyArrival, callee, null, null, null);
                hasSpoken = true;
            }
            yield return master.playerController.CoWaitMove();
            yield return UserCoroutine.CoWait(1);
        }
        camera.Load();
    }
}
