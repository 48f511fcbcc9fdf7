using System;
using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.BattleCore;

namespace Tour.Stops.Battle.Hud;

/// <summary>The real windows of a battle around a logic that stands still. Everything can be shown without fighting for it.</summary>
public sealed class SampleBattle : BattleProceedManager
{
    public SampleBattle(Visitor visitor, SampleLogic logic) : base(null!)
    {
        Logic = logic;
        BattleUtil.StageSizeX = () => logic.stageSizeX;
        var scenes = ServiceLocator.Current.GetInstance<SceneManager>();
        scenes.AddScene<BattleStageScene>();
        scenes.AddScene<BattleControlPlayerWindow>();
        scenes.AddScene<BattleActionButtonWindow>();
        var (stage, window, buttons) = (visitor.Await<BattleStageScene>(), visitor.Await<BattleControlPlayerWindow>(), visitor.Await<BattleActionButtonWindow>());
        visitor.Wait(0.5f);
        CreateGameMaster(new BattleScene.ChildScenes(stage, window, buttons, null, null));
        var setup = new UserCoroutine(Master.CoSetup(false));
        visitor.WaitUntil(() => !setup.MoveNext(), "the battle");
        Master.playerController.AppearImmediatelyAll();
        Master.StartGame();
        buttons.ShowLeftUi();
        buttons.ShowRightUi();
        buttons.EnableActionUi();
        Window.OnWillOrderStart();
        Window.ShowUpperUi();
        Run(visitor, 0.8f);
    }

    public SampleLogic Logic { get; }

    public override BattleLogic logic => Logic;

    public BattleGameMaster Master => gameMaster!;

    public BattleControlPlayerWindow Window => Master.controlPlayerWindow;

    public void Run(Visitor visitor, float seconds, Action? eachFrame = null)
    {
        for (var left = seconds; left > 0; left -= Const.spf)
        {
            UpdatePerFrame(Const.spf);
            eachFrame?.Invoke();
            visitor.Host.Step();
        }
    }
}
