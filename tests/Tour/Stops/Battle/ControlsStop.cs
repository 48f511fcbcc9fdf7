using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Tour.Battles;

namespace Tour.Stops.Battle;

/// <summary>The player's controls through an order: what can be done, what has been chosen, what was refused.</summary>
public sealed class ControlsStop : SampleStop
{
    public override string Name => "controls";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var game = new SampleGame(visitor.Show("Battle/ControlsBoard").Get<BattleStageScene>()!);
        ServiceLocator.Current.GetInstance<SceneManager>().AddScene<BattleActionButtonWindow>();
        var window = visitor.Await<BattleActionButtonWindow>();
        visitor.Wait(0.5f);
        game.actionButtonWindow = window;
        window.SetupAfterBattleGameMasterInitialized(game);
        new SceneObject("Clock").Add<Clock>().Game = game;
        window.ShowLeftUi();
        window.ShowRightUi();
        window.OnCharacterStateChange();
        window.OnDidOrderStart();
        visitor.Wait(1.5f);
        visitor.WaitForLoading();
        visitor.Picture("turn");
    }
}
