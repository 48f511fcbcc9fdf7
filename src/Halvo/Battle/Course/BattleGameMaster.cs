using Halvo.BattleCore;

namespace Halvo;

/// <summary>The hub of a battle's presentation: what the logic reports becomes something to see here.</summary>
public sealed partial class BattleGameMaster : IPerFrameUpdatable, IBattleSkillMaster, IBattlePauseState
{
    readonly BattleProceedManager _proceedManager;
    readonly UserCoroutineExecutor _coroutineExecutor = new();
    BattleScene.ChildScenes? _scenes;
    BattleLogic? _logic;

    public BattleGameMaster(BattleProceedManager proceedManager, BattleScene.ChildScenes scenes)
    {
        (_proceedManager, _logic, _scenes) = (proceedManager, proceedManager.logic, scenes);
        playerController = scenes.stageScene.CreateGamePlayerController();
        effectController = scenes.stageScene.CreateEffectController();
    }

    /// <summary>There from the set-up on.</summary>
    public BattleActionScheduler scheduler { get; private set; } = null!;

    public BattleLogic logic => _logic!;

    public BattleGamePlayerController playerController { get; private set; }

    /// <inheritdoc cref="scheduler"/>
    public BattleEmoticonController emoticonController { get; private set; } = null!;

    public BattleEffectController effectController { get; private set; }

    /// <summary>Before that nothing is updated and nobody speaks.</summary>
    public bool setupCompleted { get; private set; }

    /// <summary>From the first look at the board until the battle closes.</summary>
    public bool running { get; private set; }

    public BattleStageScene stageScene => _scenes!.stageScene;

    public BattleControlPlayerWindow controlPlayerWindow => _scenes!.controlPlayerWindow;

    public BattleActionButtonWindow actionButtonWindow => _scenes!.actionButtonWindow;

    public EmoticonMenuWindow? emoticonMenuWindow => _scenes!.emoticonMenuWindow;

    public BattleOverlay overlay => controlPlayerWindow.overlay;

    public BattleOverAvatarUiManager overAvatarUiManager => controlPlayerWindow.overAvatarUiManager;

    public IBattleControls controls => actionButtonWindow;

    public int stageSizeX => logic.stageSizeX;

    public int stageSizeY => logic.stageSizeY;

    public bool IsDisposed => _logic == null;

    public void UpdatePerFrame(float deltaTime)
    {
        if (!setupCompleted) return;
        UpdatePause();
        PerFrameUpdatable.UpdatePerFrame(stageScene, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(controlPlayerWindow, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(actionButtonWindow, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(emoticonMenuWindow, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(emoticonController, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(playerController, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(scheduler, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(_coroutineExecutor, deltaTime);
    }

    public bool isLessonTalking => _scenes?.tutorialWindow is { isTalking: true };

    public void OnBackKeyClick()
    {
        controlPlayerWindow.OnBackKeyClick();
        actionButtonWindow.OnBackKeyClick();
    }

    public void OnSuspend() => actionButtonWindow.OnSuspend();

    /// <summary>A tap on the board that nobody made use of.</summary>
    public void OnClickNoWhere()
    {
        if (_logic != null) actionButtonWindow.OnClickNoWhere();
    }

    public void RestartOnEmergency() => _proceedManager.RestartOnEmergency(isIntended: false, fromDebugWindow: false);

    public void Dispose()
    {
        running = false;
        BattleTutorialManager.Deinitialize();
        emoticonController?.Dispose();
        _coroutineExecutor.Dispose();
        Dispose3dObjects();
        (_logic, _scenes) = (null, null);
    }

    /// <summary>What needs the stage, which may close first.</summary>
    public void Dispose3dObjects()
    {
        running = false;
        scheduler?.Dispose();
        effectController?.Dispose();
        playerController?.Dispose();
    }
}
