/*
 * Runs a battle under the real BattleGameMaster, with a SampleBattle as its logic. The constructor
 * opens the four scenes, hands them to the game master, steps the host through its setup, starts
 * the game and gives the player the first turn. Afterwards a clock component drives the inherited
 * UpdatePerFrame on each engine update, and SetTurn changes sides on request.
 */
using System;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.BattleCore;

namespace Tour.Battles;

/// <summary>A whole battle with all its windows, whose server is a <see cref="SampleBattle"/>.</summary>
public sealed class SampleMatch : BattleProceedManager
{
    readonly EngineHost host;

    public SampleMatch(EngineHost host) : base(null!)
    {
        this.host = host;
        // Resolved at each call, because the callbacks are made before CreateGameMaster gives
        // Master a value.
        BattleActionButtonWindow Buttons() => Master.actionButtonWindow;
        Server = new SampleBattle(new BattleLogic.Callbacks
        {
            onSkillAccept = skill => Buttons().OnSkillAccept(skill), onSkillReject = (skill, cell) => Buttons().OnSkillReject(skill, cell),
            onMoveAccept = () => Buttons().OnMoveAccept(), onMoveReject = cell => Buttons().OnMoveReject(cell),
            onAfterSkillPositionMismatch = (skill, cell) => Buttons().OnAfterSkillPositionMismatch(skill, cell),
            onMove = _ => { }, onSkill = _ => { }, onBurst = _ => { }, onBurstRequest = _ => { }, onBurstRequestFail = () => Buttons().OnBurstRequestFail(),
        });
        var scenes = Managers.Get<SceneManager>();
        scenes.AddScene<BattleStageScene>();
        scenes.AddScene<BattleControlPlayerWindow>();
        scenes.AddScene<BattleActionButtonWindow>();
        scenes.AddScene<EmoticonMenuWindow>();
        // All the scenes were requested above, so these waits overlap: while the first one steps
        // the host, the others can load too.
        CreateGameMaster(new BattleScene.ChildScenes(Await<BattleStageScene>(), Await<BattleControlPlayerWindow>(), Await<BattleActionButtonWindow>(), Await<EmoticonMenuWindow>(), null));
        var setup = new UserCoroutine(Master.CoSetup(false));
        // Each check advances the setup by one step, and the battle starts only after it has run
        // out.
        if (!host.StepUntil(() => !setup.MoveNext(), 20)) throw new TourException("the battle does not begin");
        Master.playerController.AppearImmediatelyAll();
        Master.stageScene.cameraController.LookDefault(Server.myCharacter!, Server.GetActiveCharacters());
        Master.stageScene.cameraController.FinishInterpolation();
        Master.StartGame();
        new SceneObject("Clock").Add<Clock>().Tick = () => UpdatePerFrame(Time.Delta);
        Master.controlPlayerWindow.ShowUpperUi();
        Buttons().ShowLeftUi();
        Buttons().ShowRightUi();
        SetTurn(ours: true);
    }

    public SampleBattle Server { get; }

    public override BattleLogic logic => Server;

    public BattleGameMaster Master => gameMaster!;

    public void SetTurn(bool ours)
    {
        // The old turn is closed before the server switches; the controllers below then hear of
        // the new sequence from the server.
        if (!ours) Master.actionButtonWindow.OnOrderTimeEnd();
        Server.SetTurn(ours);
        Master.controlPlayerWindow.OnWillOrderStart();
        Master.playerController.OnDidOrderStart(Server.currentOrderSequence);
        Master.actionButtonWindow.OnDidOrderStart();
    }

    T Await<T>() where T : class
    {
        T? found = null;
        // The condition both searches and stores, so a success leaves the object in found. After
        // the limit of 20 the missing type is named in the exception.
        return host.StepUntil(() => (found = World.Find<T>()) != null, 20) ? found! : throw new TourException($"there is no {typeof(T).Name}");
    }

    sealed class Clock : Component
    {
        public Action Tick { get; set; } = null!;

        protected override void OnUpdate() => Tick();
    }
}
