using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Battles;

namespace Tour.Stops.Battle;

/// <summary>The player's controls through two orders: what can be done, what has been chosen, what was refused, and who comes in next.</summary>
public sealed class ControlsStop : SampleStop
{
    Visitor visitor = null!;
    SampleMatch match = null!;

    public override string Name => "controls";

    BattleActionButtonWindow Window => match.Master.actionButtonWindow;

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        (this.visitor, match) = (visitor, new SampleMatch(visitor.Host));
        visitor.Wait(1.2f);
        visitor.WaitForLoading();
        visitor.Picture("turn");
        HoldCard();
        AimAndAsk();
        TalkInRivalsTurn();
        Chain();
        ChooseNext();
    }

    void HoldCard()
    {
        var card = PointerScript.PlaceOf(Visitor.Find("card4")!);
        visitor.Host.Pointer.Down(0, card.X, card.Y);
        visitor.Wait(0.5f);
        visitor.Picture("held");
        visitor.Host.Pointer.Up(0, card.X, card.Y);
        visitor.Wait(0.4f);
    }

    void AimAndAsk()
    {
        visitor.Tap("card4");
        visitor.Wait(0.7f);
        visitor.Picture("chosen");
        (match.Server.Refuses, match.Server.AnswersAfter) = (true, 0.8);
        var target = match.Server.FindCharacter(5)!.position;
        Window.RequestSkill(Window.SelectedSkill!, target.x, target.y);
        visitor.Wait(0.5f);
        visitor.Picture("asked");
        visitor.Wait(0.55f);
        visitor.Picture("refused");
        visitor.Wait(1);
    }

    void TalkInRivalsTurn()
    {
        match.SetTurn(ours: false);
        visitor.Wait(0.6f);
        visitor.Picture("rivals");
        visitor.Tap("Words");
        visitor.Wait(0.5f);
        visitor.Host.Pointer.Down(0, 150, 282);
        visitor.Wait(0.1f);
        visitor.Picture("words");
        visitor.Host.Pointer.Up(0, 150, 282);
        visitor.Tap("Words");
    }

    void Chain()
    {
        match.SetTurn(ours: true);
        match.Master.logic.friendTeam!.UpdateChainGauge(MasterData.Constant.BATTLE_CHAIN_GAUGE_MAX);
        Window.ChargeBurst(match.Master.playerController.Find(2)!, MasterData.Constant.BATTLE_CHAIN_GAUGE_MAX);
        visitor.Wait(1.5f);
        visitor.Tap("chainButton");
        foreach (var friend in match.Server.GetFriendsExceptMe()) Window.OnBurstRequest(friend);
        visitor.Wait(0.7f);
        visitor.Picture("chain");
    }

    /// <summary>First a friend has fallen, then the player himself: he chooses who comes in, and where.</summary>
    void ChooseNext()
    {
        var master = match.Master;
        master.OnDidSelectReserveTimeStart(SyncTime.now.AddSeconds(8), [match.Server.FindCharacter(2)!]);
        visitor.Wait(0.6f);
        visitor.Picture("waiting");
        master.OnDidSelectReserveTimeEnd();
        visitor.Wait(0.4f);

        var me = match.Server.myCharacter!;
        Window.OnDidKnockOut(me);
        me.ToKnockOut(SyncTime.now);
        master.OnDidSelectReserveTimeStart(SyncTime.now.AddSeconds(9.5), [me]);
        visitor.Wait(0.8f);
        visitor.WaitForLoading();
        visitor.Picture("next");
        visitor.Tap("okButton");
        visitor.Wait(1);
        (match.Server.Refuses, match.Server.AnswersAfter) = (true, 0.3);
        match.Server.Asked.Clear();
        var cell = master.stageScene.camera3d.WorldToScreen(BattleUtil.ToWorldPosition(0, 1));
        for (var i = 0; i < 2; i++)
        {
            visitor.Tap(cell.X, cell.Y);
            visitor.Wait(1);
        }
        visitor.Picture("place");
        if (match.Server.Asked.Count != 2) throw new TourException("a refused cell cannot be chosen again: " + string.Join("; ", match.Server.Asked));
    }
}
