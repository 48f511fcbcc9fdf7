using System;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.BattleCore;

namespace Tour.Stops.Battle.Hud;

/// <summary>The real windows of a battle around a logic that stands still. Everything can be shown without fighting for it.</summary>
public sealed class SampleBattle : BattleProceedManager
{
    readonly EngineHost host;

    public SampleBattle(EngineHost host, SampleLogic logic) : base(null!)
    {
        (this.host, Logic) = (host, logic);
        BattleUtil.StageSizeX = () => logic.stageSizeX;
        var scenes = Managers.Get<SceneManager>();
        scenes.AddScene<BattleStageScene>();
        scenes.AddScene<BattleControlPlayerWindow>();
        scenes.AddScene<BattleActionButtonWindow>();
        var (stage, window, buttons) = (Await<BattleStageScene>(), Await<BattleControlPlayerWindow>(), Await<BattleActionButtonWindow>());
        CreateGameMaster(new BattleScene.ChildScenes(stage, window, buttons, null, null));
        var setup = new UserCoroutine(Master.CoSetup(false));
        if (!host.StepUntil(() => !setup.MoveNext(), 20)) throw new TourException("the battle does not begin");
        Master.playerController.AppearImmediatelyAll();
        stage.cameraController.LookDefault(logic.myCharacter!, logic.GetActiveCharacters());
        stage.cameraController.FinishInterpolation();
        Master.StartGame();
        buttons.ShowLeftUi();
        buttons.ShowRightUi();
        buttons.EnableActionUi();
        Window.OnWillOrderStart();
        Window.ShowUpperUi();
        Run(0.8f);
    }

    public SampleLogic Logic { get; }

    public override BattleLogic logic => Logic;

    public BattleGameMaster Master => gameMaster!;

    public BattleControlPlayerWindow Window => Master.controlPlayerWindow;

    public void Run(float seconds, Action? eachFrame = null)
    {
        for (var left = seconds; left > 0; left -= Const.spf)
        {
            UpdatePerFrame(Const.spf);
            eachFrame?.Invoke();
            host.Step();
        }
    }

    /// <summary>One more window of the battle.</summary>
    public T Open<T>() where T : SceneRoot
    {
        Managers.Get<SceneManager>().AddScene<T>();
        return Await<T>();
    }

    T Await<T>() where T : class
    {
        T? found = null;
        return host.StepUntil(() => (found = World.Find<T>()) != null, 20) ? found! : throw new TourException($"there is no {typeof(T).Name}");
    }
}
