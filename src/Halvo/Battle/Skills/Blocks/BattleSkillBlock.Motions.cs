/*
 * Turns the figure and plays its motions while a skill is running. Keys are translated to
 * animation names by the avatar, and both ways of playing end in PlayAnimationWithName. What the
 * figure falls back to afterwards depends on whether an enemy's motion is aimed at it. The
 * knock-out routine joins a motion, a blinking tint and the reports to the unit.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The character's figure: where it looks and what it plays.</summary>
public abstract partial class BattleSkillBlock
{
    const float BlinkTime = 0.1f;
    const int BlinkCount = 4;

    /// <summary>
    /// Counter motions do not count, nor do those between allies.
    /// </summary>
    bool isTargetedByEnemy => AnyNormal<SkillMotionData>(motion => motion.toCharacterId == id && !motion.isAllyBetween);

    protected void MakeAvatarLookTo(long lookToBlockId)
    {
        if (_unit.TryGetBlockById(lookToBlockId, out var other)) avatarController.LookAt(other.placement.LocalPosition);
    }

    /// <summary>Where a bone is in the world; the figure's place without one.</summary>
    protected Vector3 PlaceOfBone(string boneName) => avatarController.avatar?.GetBone(boneName) is { } bone
        ? skeletonAnimation!.Placement.ToWorld(new Vector3(bone.WorldX, bone.WorldY, 0))
        : placement.Position;

    /// <summary>Some skills always go one way of the board.</summary>
    protected void AdjustAvatarMoveWay()
    {
        var way = _unit.patternData?.performerMoveWay ?? SkillMotionPerformerMoveWay.Auto;
        if (way == SkillMotionPerformerMoveWay.Auto) return;
        // An inverted board swaps the sides: ToLeft turns the figure right there, and the other
        // way turns it left.
        if ((way == SkillMotionPerformerMoveWay.ToLeft) != BattleUtil.isXInverted) avatarController.SetDirectionLeft();
        else avatarController.SetDirectionRight();
    }

    /// <summary>
    /// A key without an animation leads to an empty name, for which the entry now playing is
    /// returned; only a missing avatar gives null.
    /// </summary>
    protected TrackEntry? PlayAnimationWithKey(string animationKey, bool loop = false, bool reset = false, HalvoSpineAvatar.OnAnimationCompletedDelegate? onAnimationComplete = null) =>
        PlayAnimationWithName(avatarController.avatar?.GetAnimationName(animationKey), loop, reset, onAnimationComplete);

    /// <summary>What plays already goes on, unless it is reset.</summary>
    protected TrackEntry? PlayAnimationWithName(string? animationName, bool loop = false, bool reset = false, HalvoSpineAvatar.OnAnimationCompletedDelegate? onAnimationComplete = null)
    {
        if (avatarController.avatar is not { } avatar) return null;
        if (string.IsNullOrEmpty(animationName))
        {
            // No new motion starts here, so the caller gets an entry it did not begin, and its
            // completion callback is not attached.
            var playing = skeletonAnimation?.State?.Current;
            Debug.Assert(playing != null, "当前再生中モーションないのは不可能!");
            return playing;
        }
        // Stopping first makes the same motion begin anew instead of going on.
        if (reset) avatar.StopAnimation();
        return avatar.PlayAnimationWithName(animationName, loop, shouldPlayWhileSkillPlaying: true, onAnimationComplete);
    }

    /// <summary>Once, and then the figure stands about.</summary>
    protected PlayedMotion PlayOnceThenIdle(string? animationName)
    {
        var played = new PlayedMotion();
        // The holder exists before the motion starts, so that the callback can mark it as ended
        // whenever it comes. After disposal the end is still marked, but the figure is left alone,
        // as it no longer belongs to this block.
        played.Entry = PlayAnimationWithName(animationName, onAnimationComplete: () =>
        {
            played.HasEnded = true;
            if (!isDisposed) PlayIdleAnimation();
        });
        return played;
    }

    protected PlayedMotion PlayKeyOnceThenIdle(string animationKey) => PlayOnceThenIdle(avatarController.avatar?.GetAnimationName(animationKey));

    protected void PlayCharacterIdleAnimation() => avatarController.OrNull()?.avatar?.PlayIdleAnimation(withCharacterIdle: true, shouldPlayWhileSkillPlaying: true);

    /// <summary>Whoever an enemy has in his sights does nothing funny.</summary>
    protected void PlayIdleAnimation() => avatarController.avatar?.PlayIdleAnimation(withCharacterIdle: !isTargetedByEnemy, shouldPlayWhileSkillPlaying: true);

    protected void PlayChargeAnimation() => avatarController.avatar?.PlayReadyAnimation(shouldPlayWhileSkillPlaying: true);

    /// <summary>
    /// A figure under attack stays on its guard; the others go back to their own idle motion.
    /// </summary>
    protected void PlayIdleOrChargeAnimation()
    {
        if (isTargetedByEnemy) PlayChargeAnimation();
        else PlayCharacterIdleAnimation();
    }

    protected IEnumerator CoWaitUntilKnockOutComplete(long attackerBlockId)
    {
        // Without such an animation this wait ends at once and the blinking begins.
        yield return CoWaitUntilSpineAnimationComplete("damage_hard", loop: false, reset: true);
        _unit.OnWillKnockedOut(id);
        // Four rounds of 0.1 seconds clear and 0.1 white make about 0.8 seconds. Each round ends
        // in white, so the figure is visible again when the unit hears that the knock-out is done.
        for (var i = 0; i < BlinkCount; i++)
        {
            avatarController.SetColor(Color.Clear);
            yield return new UserWait(BlinkTime);
            avatarController.SetColor(Color.White);
            yield return new UserWait(BlinkTime);
        }
        _unit.OnDidKnockedOut(id, attackerBlockId);
    }
}
