using System.Numerics;
using Halvo;
using Tour.Battles;

namespace Tour.Stops.Battle;

/// <summary>The time to choose somebody runs out. While the panel slides away, its figure is already on the way to the board, and arrives.</summary>
public sealed class LateReserveStop : SampleStop
{
    public override string Name => "controls-late-reserve";

    public override bool Short => true;

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var match = new SampleMatch(visitor.Host);
        var me = match.Server.myCharacter!;
        match.Master.actionButtonWindow.OnDidKnockOut(me);
        me.ToKnockOut(SyncTime.now);
        match.Master.OnDidSelectReserveTimeStart(SyncTime.now.AddSeconds(3), [me]);
        var figure = match.Master.playerController.Find(me.id)!;
        visitor.WaitUntil(() => !figure.onStage, "the figure on the panel");
        visitor.Wait(1);
        visitor.Picture("panel");
        figure.SetAvatarOnStage();
        figure.MoveImmediately(-5, 1);
        figure.Move(0, 1, null);
        visitor.WaitUntil(() => !figure.IsMoving(), "he arrives");
        visitor.Wait(0.1f);
        visitor.Picture("arrived");
        if (Vector3.Distance(figure.worldPosition, BattleUtil.ToWorldPosition(0, 1)) > 0.1f) throw new TourException($"He stands at {figure.worldPosition}.");
    }
}
