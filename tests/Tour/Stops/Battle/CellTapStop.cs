using System;
using System.Numerics;
using Halvo;
using Tour.Battles;

namespace Tour.Stops.Battle;

/// <summary>Who aims at somebody may also tap the lit cell below his feet, even while a friend's blow still carries him there.</summary>
public sealed class CellTapStop : SampleStop
{
    public override string Name => "controls-cell-tap";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var match = new SampleMatch(visitor.Host);
        var foe = LateTapStop.Aim(visitor, match);
        Strike(visitor, match, foe.character.position);

        foe = LateTapStop.Aim(visitor, match);
        var (old, pushed) = (foe.viewPosition, new IntVector2(foe.viewPosition.x, foe.viewPosition.y + 1));
        foe.character.SetPosition(pushed.x, pushed.y);
        match.Master.actionButtonWindow.OnCharacterStateChange();
        if (foe.viewPosition != old) throw new TourException("He is there already.");
        Strike(visitor, match, pushed);
    }

    static void Strike(Visitor visitor, SampleMatch match, IntVector2 cell)
    {
        match.Server.Asked.Clear();
        // Beside his shadow, where neither he nor his button is.
        var corner = BattleUtil.ToWorldPosition(cell.x, cell.y) + new Vector3(0.36f * BattleUtil.scaleX, 0, -0.36f * BattleUtil.scaleY);
        var place = match.Master.stageScene.camera3d.WorldToScreen(corner);
        visitor.Tap(place.X, place.Y);
        visitor.Wait(0.3f);
        if (match.Server.Asked is not [var wish] || !wish.EndsWith($" {cell.x},{cell.y}", StringComparison.Ordinal) || wish.StartsWith("move", StringComparison.Ordinal))
            throw new TourException("He does not strike: " + string.Join("; ", match.Server.Asked));
    }
}
