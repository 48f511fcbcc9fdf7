/*
 * Lays out a SampleGame on a shown board and joins it to a BattleActionButtonWindow. The window
 * receives the game before its two sides are shown, and the turn is set last, when the clock
 * already holds the game to step.
 */
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;

namespace Tour.Battles;

/// <summary>A sample battle in the player's own order, with his controls before him.</summary>
public static class ControlsTable
{
    public static SampleGame Open(Visitor visitor)
    {
        var game = new SampleGame(visitor.Show("Battle/ControlsBoard").Get<BattleStageScene>()!);
        ServiceLocator.Current.GetInstance<SceneManager>().AddScene<BattleActionButtonWindow>();
        var window = game.actionButtonWindow = visitor.Await<BattleActionButtonWindow>();
        visitor.Wait(0.3f);
        window.SetupAfterBattleGameMasterInitialized(game);
        new SceneObject("Clock").Add<Clock>().Game = game;
        window.ShowLeftUi();
        window.ShowRightUi();
        window.OnCharacterStateChange();
        game.SetTurn(ours: true);
        return game;
    }
}
