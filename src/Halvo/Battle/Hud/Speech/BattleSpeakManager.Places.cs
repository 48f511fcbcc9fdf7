using System;
using Engine;

namespace Halvo;

/// <summary>While the player chooses, balloons are small and stay above the board, and none lies over his own fighter or the nearest foe.</summary>
public sealed partial class BattleSpeakManager
{
    /// <summary>The balloons' places below each other, down to the cards.</summary>
    const int Rows = 3;

    const float RowHeight = 130;

    /// <summary>What fits between the bar and the board, and how much higher it begins.</summary>
    const float SmallSize = 0.66f, Raised = 16;

    BattleGamePlayerController? players;
    Camera? eye;

    /// <summary>At its usual place, or as little below it as possible.</summary>
    bool FindPlace(BattleSpeakBalloon balloon)
    {
        var own = logic.IsMyOrder() && logic.myCharacter is { } me && me.IsActive() ? players?.Find(me.id) : null;
        var foe = own != null ? players!.FindNearestFoe(own.viewPosition) : null;
        var isSmall = own != null && !logic.autoPlayEnabled;
        for (var row = 0; row < (isSmall ? 1 : Rows); row++)
        {
            balloon.Place(isSmall ? -Raised : row * RowHeight, isSmall ? SmallSize : 1);
            if (balloon.area is var area && !Covers(area, own) && !Covers(area, foe)) return true;
        }
        return false;
    }

    /// <summary>From his feet to the top of his plate.</summary>
    bool Covers(Area area, BattleGamePlayer? player)
    {
        if (player == null || eye == null) return false;
        const float HalfWidth = 0.4f, PlateTop = 2.5f;
        var (feet, top) = (eye.WorldToScreen(player.worldPosition), eye.WorldToScreen(player.worldPosition + BattleCameraController.GetBillboardVector(PlateTop)));
        var half = MathF.Abs(top.Y - feet.Y) * HalfWidth / PlateTop;
        return feet.X + half > area.X && feet.X - half < area.Right && top.Y > area.Y && feet.Y < area.Top;
    }
}
