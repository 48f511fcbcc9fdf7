using System;
using System.Collections;
using System.Collections.Generic;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The hub of a battle's presentation: what the logic reports becomes something to see here.</summary>
public sealed partial class BattleGameMaster : IPerFrameUpdatable, IStageSizeProvider, IBattlePauseState
{
    public enum PauseSlot { Ui = 0, UserPause = 1, Tutorial = 2, ApiStack = 3, Popup = 4, CutIn = 5 }

    public enum ActionCompleteFlag { Move = 0, FlyingObject = 1, Scheduler = 2, KnockOut = 3 }

    readonly BattleProceedManager _proceedManager;
    readonly UserCoroutineExecutor _coroutineExecutor = new();
    BattleScene.ChildScenes? _scenes;
    int _pauseFlags;

    public BattleGameMaster(BattleProceedManager proceedManager, BattleScene.ChildScenes scenes)
    {
        (_proceedManager, _scenes, logic) = (proceedManager, scenes, proceedManager.logic);
    }

    public BattleActionScheduler scheduler { get; private set; } = null!;

    public BattleLogic logic { get; private set; }

    public BattleGamePlayerController playerController { get; private set; } = null!;

    public BattleEmoticonController emoticonController { get; private set; } = null!;

    public BattleEffectController effectController { get; private set; } = null!;

    public bool setupCompleted { get; private set; }

    public bool running { get; private set; }

    public BattleStageScene stageScene => _scenes!.stageScene;

    public BattleControlPlayerWindow controlPlayerWindow => _scenes!.controlPlayerWindow;

    public BattleActionButtonWindow actionButtonWindow => _scenes!.actionButtonWindow;

    public EmoticonMenuWindow? emoticonMenuWindow => _scenes!.emoticonMenuWindow;

    public BattleOverlay overlay => null!;

    public int stageSizeX => logic.stageSizeX;

    public int stageSizeY => logic.stageSizeY;

    public bool IsDisposed => logic == null;

    public bool IsPaused() => logic.IsPaused();

    public bool IsUserPaused() => (_pauseFlags & 1 << (int)PauseSlot.UserPause) != 0 && logic.IsPaused();

    public void SetPause(PauseSlot slot, bool paused)
    {
        _pauseFlags = paused ? _pauseFlags | 1 << (int)slot : _pauseFlags & ~(1 << (int)slot);
        logic.TrySetPause(_pauseFlags != 0);
    }

    public void SetSerialActionPlayingEnabled(bool enabled) { }

    public IEnumerator CoSetup(bool playStartAnimation)
    {
        setupCompleted = true;
        yield break;
    }

    public void StartGame() => running = true;

    public bool IsPlayingBattleStartAnimation() => false;

    public void UpdatePerFrame(float deltaTime) { }

    public void UpdatePause() { }

    public bool IsAllActionCompleted(bool debug) => true;

    public void Validate() { }

    public bool ValidatePlayers() => true;

    public void RestartOnEmergency() => _proceedManager.RestartOnEmergency(isIntended: false, fromDebugWindow: false);

    public void OnBackKeyClick() { }

    public void OnSuspend() { }

    public void OnClickNoWhere() { }

    public void DumpActions() { }

    public void Dispose() => Dispose3dObjects();

    public void Dispose3dObjects() => running = false;
}
