using System;

namespace Halvo;

/// <summary>Whoever stands in front of somebody that the player has to see shows him through.</summary>
public sealed partial class BattleGamePlayer
{
    const float VeilSeconds = 0.15f;

    /// <summary>The player keeps an eye on himself, on every foe and on whomever he could aim at.</summary>
    const float SoughtVeil = 0.5f;

    float _veil;

    public bool isInTheWay { get; set; }

    public bool isAimedAt => _invokeButton is { isAimedAt: true };

    /// <summary>While he chooses, the player has to see the one he aims at, himself, and whomever he could aim at.</summary>
    public bool hasToBeSeen => isAimedAt || _gameMaster!.logic.IsSelf(character) || IsInvokeButtonClickable();

    void UpdateVeil(float deltaTime)
    {
        // A blow is there to be seen.
        var goal = !isInTheWay || _avatarController.isPlayingSkill ? 0 : hasToBeSeen || !_gameMaster!.logic.IsAlly(character) ? SoughtVeil : 1;
        if (_veil == goal) return;
        var step = deltaTime / VeilSeconds;
        _avatarController.SetVeil(_veil = Math.Clamp(goal, _veil - step, _veil + step));
    }
}
