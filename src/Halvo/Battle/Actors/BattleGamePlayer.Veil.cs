using System;

namespace Halvo;

/// <summary>Whoever stands in front of somebody that the player has to see shows him through.</summary>
public sealed partial class BattleGamePlayer
{
    const float VeilSeconds = 0.15f;

    float _veil;

    public bool isInTheWay { get; set; }

    /// <summary>How much the player has to see him while he chooses: the one he aims at, himself, whomever he could aim at.</summary>
    public int weightInView =>
        _invokeButton is { isAimedAt: true } ? 3 : _gameMaster!.logic.IsSelf(character) ? 2 : IsInvokeButtonClickable() ? 1 : 0;

    void UpdateVeil(float deltaTime)
    {
        var goal = isInTheWay ? 1 : 0;
        if (_veil == goal) return;
        var step = deltaTime / VeilSeconds;
        _avatarController.SetVeil(_veil = Math.Clamp(goal, _veil - step, _veil + step));
    }
}
