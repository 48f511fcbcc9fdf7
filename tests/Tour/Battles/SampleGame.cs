/*
 * Builds a playable battle board around a SampleBattle and plays the game master for its controls.
 * What the button window asks goes either to the methods here, which mostly write it to Asked, or
 * through logic to the server, whose callbacks lead back to the window. The constructor steps the
 * host itself until the board and the window are ready, so it returns only then. From there a
 * clock component calls Step on each engine update. Dispose must follow, because scenes and a
 * static hook outlive the object otherwise.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Tour.Battles;

/// <summary>
/// A battle on its real board with the player's controls before it. It stands where the game master does, and writes down what the
/// controls ask of it and of the server.
/// </summary>
public sealed class SampleGame : IBattleControlsMaster, IDisposable
{
    readonly EngineHost host;
    readonly Clock clock;

    public SampleGame(EngineHost host, Battle.Type type = Battle.Type.Gvg)
    {
        this.host = host;
        // Looks the window up at the time of the call. The server needs its callbacks now, but the
        // window is created only at the end of this constructor.
        BattleActionButtonWindow Window() => actionButtonWindow;
        Server = new SampleBattle(new BattleLogic.Callbacks
        {
            onSkillAccept = skill => Window().OnSkillAccept(skill), onSkillReject = (skill, cell) => Window().OnSkillReject(skill, cell),
            onMoveAccept = () => Window().OnMoveAccept(), onMoveReject = cell => Window().OnMoveReject(cell),
            onAfterSkillPositionMismatch = (skill, cell) => Window().OnAfterSkillPositionMismatch(skill, cell),
            onMove = _ => { }, onSkill = _ => { }, onBurst = _ => { }, onBurstRequest = _ => { }, onBurstRequestFail = () => Window().OnBurstRequestFail(),
        }, type);
        stageScene = SceneObject.Instantiate<BattleStageScene>(Layouts.Get("Battle/Stage/BattleStageScene")!);
        playerController = stageScene.CreateGamePlayerController();
        playerController.SetLogic(Server);
        effectController = stageScene.CreateEffectController();
        // Loading the stage and refreshing the players are waited for together, and both must be
        // over before the players appear and the camera looks for them.
        Run(UserCoroutine.CoWait([stageScene.CoLoad(Server.stage!, isArena: false), playerController.CoRefresh(this)]));
        stageScene.SetupAfterBattleGameMasterInitialized(this, () => actionButtonWindow.OnClickNoWhere());
        playerController.AppearImmediatelyAll();
        stageScene.cameraController.LookDefault(Server.myCharacter!, Server.GetActiveCharacters());
        stageScene.cameraController.FinishInterpolation();

        actionButtonWindow = Add<BattleActionButtonWindow>();
        actionButtonWindow.SetupAfterBattleGameMasterInitialized(this);
        clock = new SceneObject("Clock").Add<Clock>();
        // Set before the host steps again, since OnUpdate calls Tick without asking whether it is
        // there.
        clock.Tick = Step;
        actionButtonWindow.ShowLeftUi();
        actionButtonWindow.ShowRightUi();
        actionButtonWindow.OnCharacterStateChange();
        SetTurn(ours: true);
    }

    public SampleBattle Server { get; }

    public List<string> Asked => Server.Asked;

    /// <summary>
    /// A record for the caller to look at: Step does not consult it, so a pause leaves the battle
    /// running. Being a set, it frees a slot with one release however often it was paused.
    /// </summary>
    public HashSet<BattleGameMaster.PauseSlot> Pauses { get; } = [];

    public BattleLogic logic => Server;

    public BattleStageScene stageScene { get; }

    public BattleGamePlayerController playerController { get; }

    public BattleEffectController effectController { get; }

    public BattleOverAvatarUiManager? overAvatarUiManager => null;

    public IBattleControls? controls => actionButtonWindow;

    /// <summary>
    /// Null until the constructor has added the window, despite its type.
    /// </summary>
    public BattleActionButtonWindow actionButtonWindow { get; private set; } = null!;

    public IOverAvatarUiLocator? emoticonMenu => null;

    public int stageSizeX => Server.stageSizeX;

    public int stageSizeY => Server.stageSizeY;

    public void PreMove(int x, int y, bool isCancelling) => Asked.Add($"{(isCancelling ? "walk back to" : "walk to")} {x},{y}");

    public void SetPause(BattleGameMaster.PauseSlot slot, bool paused)
    {
        if (paused) Pauses.Add(slot);
        else Pauses.Remove(slot);
    }

    public void SendEmoticon(string name) => Asked.Add($"say {name}");

    public void OnReserveTileClick(int x, int y) => Asked.Add($"enter at {x},{y}");

    public void OnSpeakEvent(BattleSpeakManager.Type type, BattleCoreCharacter? performer, BattleCoreCharacter? target, SkillData? skill, EmoticonType? emoticonType) =>
        Asked.Add($"{type} of {performer?.name}");

    public void OnComboSkillPlay(long actionNumber) { }

    /// <summary>
    /// The window closes the old turn while the server still has it. The server changes next,
    /// because the player controller is handed the sequence read back from it, and the window opens
    /// the new turn last.
    /// </summary>
    public void SetTurn(bool ours)
    {
        if (!ours) actionButtonWindow.OnOrderTimeEnd();
        Server.SetTurn(ours);
        playerController.OnDidOrderStart(Server.currentOrderSequence);
        actionButtonWindow.OnDidOrderStart();
    }

    /// <summary>
    /// The clock goes first, so that no later update steps controllers that are already disposed.
    /// The stage size hook is static and would otherwise keep pointing at this battle.
    /// </summary>
    public void Dispose()
    {
        clock.Object.Destroy();
        Managers.Get<SceneManager>().RemoveScene<BattleActionButtonWindow>();
        playerController.Dispose();
        effectController.Dispose();
        stageScene.Object.Destroy();
        BattleUtil.StageSizeX = null;
    }

    /// <summary>
    /// Steps the host until the scene reports that it is open, with a limit of 20, then gives it
    /// ten more steps before looking it up.
    /// </summary>
    T Add<T>() where T : SceneRootBase
    {
        var isOpen = false;
        Managers.Get<SceneManager>().AddScene<T>(() => isOpen = true);
        host.StepUntil(() => isOpen, 20);
        for (var i = 0; i < 10; i++) host.Step();
        return World.Find<T>()!;
    }

    void Run(IEnumerator steps)
    {
        var running = new UserCoroutine(steps);
        // The condition does the work: each check moves the coroutine on by one step, and a false
        // MoveNext means that it is done. Reaching the limit of 30 throws.
        if (!host.StepUntil(() => !running.MoveNext(), 30)) throw new InvalidOperationException("The board is never ready.");
    }

    /// <summary>
    /// The server moves first, so the stage, the window and the players draw on its state of the
    /// same frame.
    /// </summary>
    void Step()
    {
        Server.UpdatePerFrame(Time.Delta);
        PerFrameUpdatable.UpdatePerFrame(stageScene, Time.Delta);
        PerFrameUpdatable.UpdatePerFrame(actionButtonWindow, Time.Delta);
        PerFrameUpdatable.UpdatePerFrame(playerController, Time.Delta);
    }

    /// <summary>
    /// Inside this class the name Clock means this one and hides the public Clock of the namespace.
    /// </summary>
    sealed class Clock : Component
    {
        public Action Tick { get; set; } = null!;

        protected override void OnUpdate() => Tick();
    }
}
