using System;
using System.Collections;
using System.Collections.Generic;
using Engine;
using Halvo;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Tour;

/// <summary>
/// A battle's stage with its fighters, without server, rules and windows: a small game master that hands everybody his neighbours and updates
/// them in the game's order. A script says what happens. Set <see cref="overAvatarUiManager"/> or <see cref="controls"/> to try those too.
/// </summary>
public sealed class Rehearsal : IBattleSkillMaster, IDisposable
{
    readonly UserCoroutineExecutor routines = new();
    readonly EngineHost host;
    readonly List<SceneObject> owned = [];

    /// <param name="prepare">Runs before the fighters come: here belongs what they need to be dressed with, such as their plates.</param>
    public Rehearsal(EngineHost host, RehearsalLogic logic, Action<Rehearsal>? prepare = null)
    {
        (this.host, this.logic) = (host, logic);
        stageScene = SceneObject.Instantiate<BattleStageScene>(Layouts.Get("Battle/Stage/BattleStageScene") ?? throw new TourException("there is no stage"));
        playerController = stageScene.CreateGamePlayerController();
        effectController = stageScene.CreateEffectController();
        playerController.SetLogic(logic);
        prepare?.Invoke(this);
        Run(UserCoroutine.CoWait([stageScene.CoLoad(logic.stage!, logic.isArena), playerController.CoRefresh(this)]));
        stageScene.SetupAfterBattleGameMasterInitialized(this, () => Told.Add("nowhere"));
        owned.Add(new SceneObject("Rehearsal"));
        owned[^1].Add<Clock>().Tick = Update;
        playerController.AppearImmediatelyAll();
        playerController.OnDidOrderStart(logic.currentOrderSequence);
        stageScene.cameraController.LookDefault(logic.myCharacter!, logic.GetActiveCharacters());
        stageScene.cameraController.FinishInterpolation();
        host.Step();
    }

    public RehearsalLogic logic { get; }

    BattleLogic IBattleGameMaster.logic => logic;

    public BattleStageScene stageScene { get; }

    public BattleGamePlayerController playerController { get; }

    public BattleEffectController effectController { get; }

    public BattleOverAvatarUiManager? overAvatarUiManager { get; set; }

    public IBattleControls? controls { get; set; }

    public BattleControlPlayerWindow? controlPlayerWindow => null;

    public int stageSizeX => logic.stageSizeX;

    public int stageSizeY => logic.stageSizeY;

    /// <summary>Updated after the stage and before the fighters, as windows are.</summary>
    public List<IPerFrameUpdatable> Windows { get; } = [];

    /// <summary>What the fighters and the board have reported.</summary>
    public List<string> Told { get; } = [];

    public BattleGamePlayer this[long id] => playerController.Find(id) ?? throw new TourException($"nobody plays {id}");

    /// <summary>Names, gauges and flying numbers over everybody: <c>new Rehearsal(host, logic, battle => battle.ShowPlates())</c>.</summary>
    public void ShowPlates()
    {
        var eye = BaseScene.instance!.camera2d;
        var canvas = SceneObject.Instantiate(Layouts.Get("Battle/BattleControlPlayerWindow")!.Prototype.Find("OverAvatars")!).Get<Canvas>()!;
        canvas.Camera = eye;
        overAvatarUiManager = canvas.Object.GetBelow<BattleOverAvatarUiManager>()!;
        overAvatarUiManager.Setup(eye, stageScene.camera3d, this);
        Windows.Add(overAvatarUiManager);
        owned.Add(canvas.Object);
    }

    public void OnSpeakEvent(BattleSpeakManager.Type type, BattleCoreCharacter? performer, BattleCoreCharacter? target, SkillData? skill, EmoticonType? emoticonType) =>
        Told.Add($"{type} {performer?.id}");

    public void OnWillKnockOut(BattleCoreCharacter knockedOut) => this[knockedOut.id].OnWillKnockOut();

    public void OnDidKnockOut(BattleCoreCharacter? attacker, BattleGamePlayer victim) => victim.KnockOut();

    public void OnComboSkillPlay(long actionNumber) => Told.Add($"combo {actionNumber}");

    /// <summary>The same until it has ended.</summary>
    public void Run(IEnumerator steps)
    {
        var running = new UserCoroutine(steps);
        if (!host.StepUntil(() => !running.MoveNext(), 30)) throw new TourException("a routine of the battle does not end");
    }

    public void Dispose()
    {
        playerController.Dispose();
        effectController.Dispose();
        stageScene.Object.Destroy();
        foreach (var thing in owned) thing.Destroy();
        (BattleUtil.StageSizeX, BattleUtil.isXInverted) = (null, false);
    }

    void Update()
    {
        PerFrameUpdatable.UpdatePerFrame(stageScene, Time.Delta);
        for (var i = 0; i < Windows.Count; i++) PerFrameUpdatable.UpdatePerFrame(Windows[i], Time.Delta);
        PerFrameUpdatable.UpdatePerFrame(playerController, Time.Delta);
        PerFrameUpdatable.UpdatePerFrame(routines, Time.Delta);
    }

    sealed class Clock : Component
    {
        public Action Tick { get; set; } = null!;

        protected override void OnUpdate() => Tick();
    }
}
