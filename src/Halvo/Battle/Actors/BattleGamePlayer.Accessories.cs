using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What hangs over him: the plate, the button of a chosen skill, the sign that he is about to use one.</summary>
public sealed partial class BattleGamePlayer
{
    public int gaugeHp => _topAvatarStatus?.gaugeHp ?? character.hp;

    public int gaugeBarrier => _topAvatarStatus?.gaugeBarrier ?? character.barrier;

    public IFocusable? focusableTopAvatarStatus => _topAvatarStatus;

    public void ShowInvokeButton(bool withGo, BattleInvokeButton.Label label)
    {
        if (isKnockOutFixed) return;
        if (_invokeButton == null)
        {
            _invokeButton = _gameMaster!.overAvatarUiManager?.GetInvokeButton(invokeButtonLocator);
            _invokeButton?.SetPlayer(this);
        }
        _invokeButton?.Show(withGo, label);
    }

    public void HideInvokeButton()
    {
        if (_invokeButton != null) _gameMaster?.overAvatarUiManager?.Release(invokeButtonLocator, _invokeButton);
        _invokeButton = null;
    }

    public void OnInvokeButtonClick(Vector2 screenPosition) => _gameMaster!.controls?.OnInvokeButtonClick(character, screenPosition);

    public bool IsInvokeButtonClickable() => _invokeButton?.IsClickable() == true;

    public Vector3 GetInvokeButtonWorldPosition() => _invokeButton?.GetWorldPosition() ?? Vector3.Zero;

    /// <summary>While the player chooses, what friends say and begin leaves the squares to him.</summary>
    public bool speaksSmall => _gameMaster!.logic is var logic && logic.IsAllyExceptMe(character) && logic.IsInMyOrderTime() && !logic.autoPlayEnabled;

    /// <summary>Red for the player's own.</summary>
    public void PlaySkillReady(SkillData skill) =>
        _gameMaster!.overAvatarUiManager?.PlaySkillReady(skillReadyAnimationLocator, skill, _gameMaster.logic.IsSelf(character), speaksSmall);

    public void SetAvatarShadowEnable(bool enabled) => _avatarShadow?.SetVisible(enabled);

    /// <summary>Nothing is to be seen of the plate for a while.</summary>
    public void SetAvatarTopStatusCleanness(bool cleanness)
    {
        if (cleanness) _topAvatarStatus?.EnableOverrideOpaque(BattleTopAvatarStatus.OpaqueType.Cleanness);
        else _topAvatarStatus?.DisableOverrideOpaque();
    }

    public void SetAvatarTimeScale(float timeScale)
    {
        if (_avatarController.avatar.OrNull()?.skeletonAnimation.OrNull() is { } figure) figure.TimeScale = timeScale;
    }

    public void ForbidAutoIndicator()
    {
        if (_topAvatarStatus != null) _topAvatarStatus.autoIndicatorForbidden = true;
    }

    public void SetRangeBlockBalloonEnabled(bool enabled) => _topAvatarStatus?.SetRangeBlockBalloonEnabled(enabled);
}
