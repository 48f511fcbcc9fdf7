using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Battles;

namespace Tour.Stops.Battle;

/// <summary>The player's controls through an order: what can be done, what has been chosen, what was refused.</summary>
public sealed class ControlsStop : SampleStop
{
    public override string Name => "controls";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        using var game = new SampleGame(visitor.Host);
        var (window, battle) = (game.actionButtonWindow, game.Server);
        visitor.Wait(1.2f);
        visitor.WaitForLoading();
        visitor.Picture("turn");

        var card = PointerScript.PlaceOf(Visitor.Find("Card0")!);
        visitor.Host.Pointer.Down(0, card.X, card.Y);
        visitor.Wait(0.2f);
        visitor.Picture("touched");
        visitor.Wait(0.4f);
        visitor.Picture("held");
        visitor.Host.Pointer.Up(0, card.X, card.Y);
        visitor.Wait(0.4f);

        visitor.Tap("Card2");
        visitor.Wait(0.4f);
        visitor.Picture("chosen");

        (battle.Refuses, battle.AnswersAfter) = (true, 0.8);
        window.RequestSkill(window.SelectedSkill!, 2, 1);
        visitor.Wait(0.5f);
        visitor.Picture("asked");
        visitor.Wait(0.6f);
        visitor.Picture("refused");
        visitor.Wait(1);
        (battle.Refuses, battle.AnswersAfter) = (false, 0);

        game.SetTurn(ours: false);
        visitor.Wait(0.6f);
        visitor.Picture("rivals");
        game.OpenMenu();
        visitor.Tap("Words");
        visitor.Wait(0.5f);
        visitor.Host.Pointer.Down(0, 90, 282);
        visitor.Wait(0.1f);
        visitor.Picture("words");
        visitor.Host.Pointer.Up(0, 90, 282);

        game.SetTurn(ours: true);
        window.ChargeBurst(game.playerController.Find(2)!, MasterData.Constant.BATTLE_CHAIN_GAUGE_MAX);
        visitor.Wait(0.5f);
        visitor.Picture("charge");
        visitor.Wait(1);
        visitor.Tap("chainButton");
        foreach (var friend in battle.GetFriendsExceptMe()) window.OnBurstRequest(friend);
        visitor.Wait(0.7f);
        visitor.Picture("chain");

        game.ChooseNext();
        visitor.Wait(1);
        visitor.WaitForLoading();
    }
}
