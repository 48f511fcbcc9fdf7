using System;
using System.Numerics;
using Halvo;
using Tour.Battles;

namespace Tour.Stops.Battle;

/// <summary>Who aims at somebody may also tap the lit cell below his feet.</summary>
public sealed class CellTapStop : SampleStop
{
    public override string Name => "controls-cell-tap";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var match = new SampleMatch(visitor.Host);
        var foe = LateTapStop.Aim(visitor, match);
        match.Server.Asked.Clear();
        // Beside his shadow, where neither he nor his button is.
        var corner = BattleUtil.ToWorldPosition(foe.viewPosition.x, foe.viewPosition.y) + new Vector3(0.36f * BattleUtil.scaleX, 0, -0.36f * BattleUtil.scaleY);
        var place = match.Master.stageScene.camera3d.WorldToScreen(corner);
        visitor.Tap(place.X, place.Y);
        visitor.Wait(0.3f);
        var blow = $" {foe.viewPosition.x},{foe.viewPosition.y}";
        if (match.Server.Asked is not [var wish] || !wish.EndsWith(blow, StringComparison.Ordinal) || wish.StartsWith("move", StringComparison.Ordinal))
            throw new TourException("He does not strike: " + string.Join("; ", match.Server.Asked));
    }
}
