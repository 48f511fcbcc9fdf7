using System;
using System.Collections;
using Engine;

namespace Halvo;

public sealed partial class BattleGameMaster
{
    /// <summary>Everybody looks at the boss, whether the player wants to or not.</summary>
    public IEnumerator CoShowBoss()
    {
        var camera = stageScene.cameraController;
        camera.userControlEnabled = false;
        stageScene.filter.SetBoss(true);
        Sound?.StopBgm(MusicFade);
        yield return UserCoroutine.CoWait(0.3f);

        var (minX, maxX, minY, maxY) = (int.MaxValue, int.MinValue, int.MaxValue, int.MinValue);
        foreach (var boss in playerController.bosses)
        {
            var cell = boss.character.position;
            (minX, maxX, minY, maxY) = (Math.Min(minX, cell.x), Math.Max(maxX, cell.x), Math.Min(minY, cell.y), Math.Max(maxY, cell.y));
        }
        camera.limitEnabled = false;
        camera.Save();
        camera.SetScreenMargin(40, 0, 60, 0);
        if (minX <= maxX) camera.FocusBox(minX, maxX, minY, maxY, 1.6f);

        var tapped = false;
        overlay.EnableScreenTapDetector(() => tapped = true);
        for (var until = Time.Now + 1.5f; Time.Now < until && !tapped;) yield return null;
        overlay.DisableScreenTapDetector();
        var enemy = logic.questBattleStartDisplayData;
        overlay.PlayBossAppearMessage(enemy?.enemyDescription ?? "", enemy?.npcId ?? 0);
        while (overlay.IsBossApearMessagePlaying()) yield return null;

        foreach (var boss in playerController.bosses) boss.StartBossDisk();
        foreach (var boss in playerController.bosses)
        {
            OnSpeakEvent(BattleSpeakManager.Type.BossEnter, boss.character, null, null, null);
            yield return UserCoroutine.CoWait(1);
        }
        PlayMusic(logic.FindBgm(isBossWave: true));
        camera.ResetScreenMargin();
        camera.Load();
        camera.limitEnabled = camera.userControlEnabled = true;
    }
}
