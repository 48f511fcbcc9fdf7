using System.Linq;
using Engine;
using Halvo;
using Tour.Battles;

namespace Tour.Stops.Battle;

/// <summary>A hasty player taps whom he has just struck once more, and takes up a card that waits already. Neither sends him walking behind his target.</summary>
public sealed class HastyTapStop : SampleStop
{
    public override string Name => "controls-hasty-tap";

    public override bool Short => true;

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var match = new SampleMatch(visitor.Host);
        match.Server.AnswersAfter = 60;
        var foe = LateTapStop.Aim(visitor, match);
        var place = BaseScene.instance!.camera2d.WorldToScreen(foe.GetInvokeButtonWorldPosition());
        var card = World.FindAll<BattleSkillCard>().First(static card => card.state == BattleSkillCard.State.Selected);
        match.Server.Asked.Clear();
        visitor.Tap(place.X, place.Y);
        visitor.Wait(0.7f);
        visitor.Tap(place.X, place.Y);
        visitor.Wait(1);
        if (!match.Master.actionButtonWindow.IsMoveRangeShown()) throw new TourException("He could not walk anyway.");
        visitor.Tap(card.Object);
        visitor.Wait(0.3f);
        visitor.Tap(place.X, place.Y);
        visitor.Wait(0.5f);
        visitor.Picture("struck");
        if (!match.Master.actionButtonWindow.IsMoveRangeShown() || match.Server.Asked.Count != 1) throw new TourException("He walks: " + string.Join("; ", match.Server.Asked));
    }
}
