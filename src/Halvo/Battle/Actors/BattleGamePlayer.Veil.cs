using System;
using System.Numerics;

namespace Halvo;

/// <summary>Whoever stands in front of somebody that the player has to see shows him through.</summary>
public sealed partial class BattleGamePlayer
{
    const float VeilSeconds = 0.15f;

    /// <summary>Of a figure on the board, and half its width as a part of that.</summary>
    const float Height = 1.7f, Slimness = 0.3f;

    /// <summary>Nobody vanishes: the player counts who stands where.</summary>
    const float FullVeil = 0.5f;

    float _veil;

    public bool isInTheWay { get; set; }

    /// <summary>A plate over his head would lie on others, and the player asks for nothing but his hit points.</summary>
    public bool isInFront { get; set; }

    /// <summary>A plate wider than his cell would lie on a neighbour's, or on a face.</summary>
    public bool isCramped { get; set; }

    public bool isAimedAt => _invokeButton is { isAimedAt: true };

    /// <summary>While he chooses, the player has to see the one he aims at, himself, and whomever he could aim at.</summary>
    public bool hasToBeSeen => isAimedAt || _gameMaster!.logic.IsSelf(character) || IsInvokeButtonClickable();

    /// <summary>Whether his figure is seen at this place of the screen.</summary>
    public bool IsAt(Vector2 place)
    {
        if (!onStage || _gameMaster!.stageScene is not { IsDisposed: false } stage) return false;
        var (feet, head) = (stage.camera3d.WorldToScreen(worldPosition), stage.camera3d.WorldToScreen(worldPosition + BattleCameraController.GetBillboardVector(Height)));
        var height = head.Y - feet.Y;
        return place.Y > feet.Y && place.Y < head.Y && Math.Abs(place.X - feet.X) < height * Slimness;
    }

    void UpdateVeil(float deltaTime)
    {
        // A blow is there to be seen.
        var goal = isInTheWay && !_avatarController.isPlayingSkill ? FullVeil : 0;
        if (_veil == goal) return;
        var step = deltaTime / VeilSeconds;
        _avatarController.SetVeil(_veil = Math.Clamp(goal, _veil - step, _veil + step));
    }
}
