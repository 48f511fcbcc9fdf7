/*
 * Tracks whether a fighter is about to strike along, with one state for the left, one for the
 * right and one for the performer. Ready lifts Idle to Ready, Decide leads to Decided, and Invoke
 * brings either back to Idle, while Cancel takes back only Ready. The flags choose which states
 * are touched, and the avatar follows the two side states.
 */
using static Halvo.BattleGamePlayer.AdditionalAttackState;

namespace Halvo;

/// <summary>He strikes along when a friend attacks somebody beside him.</summary>
public sealed partial class BattleGamePlayer
{
    public void OnDidAdditionalAttackReady(bool toLeft, bool toRight, bool isPerformer)
    {
        if (isKnockOutFixed) return;
        Change(toLeft, toRight, isPerformer, Idle, Ready);
        // Goes on if either side is Ready and he is not busy. If the left was already Decided and
        // the right is Idle, a new Ready for the left changes nothing and no charge animation
        // plays.
        if (_additionalAttackToLeftState != Ready && _additionalAttackToRightState != Ready || IsBusy) return;
        // With both sides asked for he keeps the direction he has.
        if (toLeft && !toRight) _avatarController.SetDirectionLeft();
        else if (toRight && !toLeft) _avatarController.SetDirectionRight();
        _avatarController.PlayChargeAnimation();
    }

    public void OnDidAdditionalAttackDecide(bool toLeft, bool toRight, bool isPerformer)
    {
        // Both calls are needed, as each moves one starting state: Idle and Ready both end as
        // Decided.
        Change(toLeft, toRight, isPerformer, Idle, Decided);
        Change(toLeft, toRight, isPerformer, Ready, Decided);
    }

    public void OnDidAdditionalAttackInvoke(bool toLeft, bool toRight, bool isPerformer)
    {
        Debug.Assert(!(toLeft && _additionalAttackToLeftState == Idle || toRight && _additionalAttackToRightState == Idle), "追撃の準備ができていない");
        Change(toLeft, toRight, isPerformer, Ready, Idle);
        Change(toLeft, toRight, isPerformer, Decided, Idle);
        _avatarShadow?.OnDidAdditionAttackInvoked();
        FlashWhite();
    }

    /// <summary>What has been decided stays.</summary>
    public void OnDidAdditionalAttackCancel(bool toLeft, bool toRight, bool isPerformer)
    {
        Change(toLeft, toRight, isPerformer, Ready, Idle);
        // He goes back to idling only when neither side is Ready or Decided.
        if (_additionalAttackToLeftState == Idle && _additionalAttackToRightState == Idle && !IsBusy) _avatarController.PlayIdleAnimation(true);
    }

    bool IsBusy => _avatarController.isPlayingSkill || IsMoving();

    void Change(bool toLeft, bool toRight, bool isPerformer, AdditionalAttackState from, AdditionalAttackState to)
    {
        if (toLeft) Change(ref _additionalAttackToLeftState, from, to);
        if (toRight) Change(ref _additionalAttackToRightState, from, to);
        if (isPerformer) Change(ref _additionalAttackPerformerState, from, to);
    }

    /// <summary>
    /// A state other than from is left alone; this is what keeps Decided from falling back to
    /// Ready.
    /// </summary>
    static void Change(ref AdditionalAttackState state, AdditionalAttackState from, AdditionalAttackState to)
    {
        if (state == from) state = to;
    }
}
