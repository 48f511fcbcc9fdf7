using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Somebody who could be struck a moment ago has fallen or gone. A tap that was still meant for him must not become a walk.</summary>
public sealed partial class BattleRangeViewController
{
    /// <summary>So long his fall is being shown, and the finger still on its way.</summary>
    const double LossSeconds = 3;

    /// <summary>Who taps beside his target taps again at once.</summary>
    public const double HasteSeconds = 0.7;

    /// <summary>From a card to the one it is meant for, or until his blow is seen.</summary>
    const double SearchSeconds = 1.5;

    /// <summary>Round the button that he had, in parts of the screen's height.</summary>
    const float LossRadius = 0.125f;

    const float WaistHeight = 0.7f;

    readonly List<(BattleGamePlayer Player, Vector2 Place, IntVector2 Cell)> _targets = [];
    readonly List<(Vector2 Place, IntVector2 Cell, double Until)> _losses = [], _figures = [];

    /// <summary>
    /// The next taps are for the people themselves, although nobody aims: a card has been tapped that cannot be played now, or somebody
    /// has just been struck and is tapped once more.
    /// </summary>
    public void NoteFigures()
    {
        var eye = _gameMaster.stageScene.camera3d;
        foreach (var player in Players.players)
        {
            if (!player.character.IsActive() || _gameMaster.logic.IsSelf(player.character)) continue;
            var waist = eye.WorldToScreen(player.worldPosition + BattleCameraController.GetBillboardVector(WaistHeight));
            _figures.Add((new Vector2(waist.X, waist.Y), player.viewPosition, Time.Real + SearchSeconds));
        }
    }

    /// <summary>To be called before the board changes.</summary>
    public void RememberTargets()
    {
        _targets.Clear();
        if (mode != Mode.SkillAction) return;
        foreach (var player in Players.players)
        {
            if (!player.IsInvokeButtonClickable()) continue;
            var place = BaseScene.instance!.camera2d.WorldToScreen(player.GetInvokeButtonWorldPosition());
            _targets.Add((player, new Vector2(place.X, place.Y), player.viewPosition));
        }
    }

    /// <summary>And after it.</summary>
    public void NoteLosses(double seconds = LossSeconds)
    {
        foreach (var (player, place, cell) in _targets)
            if (!player.IsInvokeButtonClickable()) _losses.Add((place, cell, Time.Real + seconds));
    }

    /// <summary>Whoever aims can strike those who stand; only a walk to them is not what he means.</summary>
    bool IsMeantForSomebody(int x, int y) => IsMeantForAny(_losses, x, y) || mode == Mode.Move && IsMeantForAny(_figures, x, y);

    bool IsMeantForAny(List<(Vector2 Place, IntVector2 Cell, double Until)> people, int x, int y)
    {
        people.RemoveAll(static one => one.Until < Time.Real);
        var tap = _gameMaster.stageScene.collider.tappedAt;
        foreach (var (place, cell, _) in people)
            if (cell == new IntVector2(x, y) || tap is { } at && Vector2.Distance(at, place) < LossRadius * Screen.Height) return true;
        return false;
    }
}
