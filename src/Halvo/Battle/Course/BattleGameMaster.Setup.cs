using System.Collections;
using System.Collections.Generic;
using Ardun;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>From loaded windows to a running battle.</summary>
public sealed partial class BattleGameMaster
{
    const float MusicFade = 0.5f;

    static SoundManager? Sound => BaseScene.instance?.soundManager;

    /// <summary>The logic has its people and its board already.</summary>
    public IEnumerator CoSetup(bool playStartAnimation)
    {
        NpcBattleReactionMasterData.PrepareForFind();
        controlPlayerWindow.SetupOverAvatarUiManager(this);
        playerController.SetLogic(logic);
        BattleUtil.isXInverted = logic.isXFlipNeeded;
        yield return CoWaitAll([
            playerController.CoRefresh(this),
            stageScene.CoLoad(logic.stage!, logic.isArena),
            overlay.emblemHolder.CoLoad(logic.battleType, logic.friendTeam!.factionId, logic.enemyTeam!.factionId, logic.friendTeam.arenaTeam),
        ]);
        if (IsDisposed) yield break;
        scheduler = new BattleActionScheduler(this);
        emoticonController = new BattleEmoticonController(this) { sender = logic.myCharacter };
        stageScene.SetupAfterBattleGameMasterInitialized(this, OnClickNoWhere);
        controlPlayerWindow.SetupAfterBattleGameMasterInitialized(this);
        actionButtonWindow.SetupAfterBattleGameMasterInitialized(this);
        if (BattleTutorialManager.IsTutorial(logic.questId))
        {
            BattleTutorialManager.SetupAfterBattleGameMasterInitialized(this);
            _scenes!.tutorialWindow?.SetupAfterGameMasterInitialized(this);
        }
        emoticonMenuWindow?.Setup(BaseScene.instance!.camera2d, name => emoticonController?.Send(name));
        if (playStartAnimation)
        {
            overlay.PrepareStartMessage(logic, _scenes!.tutorialWindow);
            BattleCameraController.ClearSavedOnDispose();
        }
        setupCompleted = true;
    }

    /// <summary>Operations and routines, side by side, until all have ended.</summary>
    public static IEnumerator CoWaitAll(IEnumerable<object?> items)
    {
        var operations = new List<Operation>();
        var routines = new List<UserCoroutine>();
        foreach (var item in items)
            if (item is Operation operation) operations.Add(operation);
            else if (item is IEnumerator routine) routines.Add(new UserCoroutine(routine));
        while (true)
        {
            var finished = operations.TrueForAll(static operation => operation.IsCompleted);
            foreach (var routine in routines) finished &= !routine.MoveNext();
            if (finished) yield break;
            yield return null;
        }
    }

    public void StartGame()
    {
        var camera = stageScene.cameraController;
        var isResumed = BattleCameraController.IsSavedOnDispose();
        if (isResumed) camera.LoadSavedOnDispose();
        camera.Focus(logic.myCharacter!);
        if (!isResumed) camera.FinishInterpolation();
        Sound?.StopAll();
        var hasStartMessage = overlay.IsPreparedStartMessage();
        actionButtonWindow.OnCharacterStateChange();
        var music = logic.FindBgm(logic.battleType == Battle.Type.Pve && logic.ActiveBossExists() && !hasStartMessage);
        emoticonMenuWindow?.Show(overlay.fullScreenCanvasUnderEmoticonSortingOrder + 1, actionButtonWindow.emoticonMenuRoot.Placement, EmoticonType.multiPlayerTypesForBattle, BattleEmoticonMenu.Style.Ingame);
        if (hasStartMessage) overlay.PlayStartMessage(logic);
        PlayMusic(music);
        running = true;
    }

    public bool IsPlayingBattleStartAnimation() => overlay.IsStartMessagePlaying();

    static void PlayMusic(string? name)
    {
        if (string.IsNullOrEmpty(name)) Sound?.StopBgm(MusicFade);
        else Sound?.PlayBgm(name);
    }
}
