using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>One character's part in the performance of a skill: a routine that plays it, and what it hears from the others.</summary>
public abstract partial class BattleSkillBlock : IDisposable
{
    protected const string SpineImpactLocalEvent = "impact";
    const string SpineEffectSmokeLocalEvent = HalvoAvatarController.SpineEventEffectSmoke;

    protected readonly SkillUnitBase _unit;
    protected readonly Queue<SkillMotionData> _relatedMotions;

    public delegate void OnBlockActionEndHandler(BattleSkillBlock block, bool forceEnd);

    protected BattleSkillBlock(long id, SkillUnitBase skillUnit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions)
    {
        (this.id, _unit, this.avatarController, _relatedMotions) = (id, skillUnit, avatarController, motions);
        avatarController.avatar?.OnEnterSkillPlaying();
        Debug.Assert(!avatarController.isPlayingSkill, "アバターは他の技を再生中です");
        avatarController.referencingSkillBlock = this;
        coStartEnumerator = CoStart();
        if (skeletonAnimation?.State is { } state) state.EventPassed += OnReceiveSpineEvent;
    }

    /// <summary>That of the character.</summary>
    public long id { get; }

    public OnBlockActionEndHandler? onBlockActionEnd { get; set; }

    /// <summary>What has to be run, by whoever shows the performance.</summary>
    public IEnumerator? coStartEnumerator { get; private set; }

    public HalvoAvatarController avatarController { get; }

    /// <summary>The cell on which the character ends, if it is another one.</summary>
    public int? movedPositionX { get; protected set; }

    public int? movedPositionY { get; protected set; }

    public bool isMoved => movedPositionX != null && movedPositionY != null;

    /// <summary>Whatever is still on its way, a shot or a late effect, has nobody left to tell.</summary>
    protected bool isDisposed { get; private set; }

    protected SkeletonAnimation? skeletonAnimation => avatarController.OrNull()?.avatar.OrNull()?.skeletonAnimation.OrNull();

    protected internal Placement placement => avatarController.Object.Placement;

    protected abstract IEnumerator CoStart();

    public abstract void OnReceivedNotification(string eventName, BattleSkillUnitData? unitData);

    public virtual void End(bool forceEnd)
    {
        if (!FindNormalAll<SkillMotionNormalAttackData>().Any(motion => motion.isKnockedOut && motion.toCharacterId == id)) PlayCharacterIdleAnimation();
        var tell = onBlockActionEnd;
        onBlockActionEnd = null;
        tell?.Invoke(this, forceEnd);
    }

    public virtual void Dispose()
    {
        if (isDisposed) return;
        isDisposed = true;
        coStartEnumerator = null;
        if (avatarController.IsGone()) return;
        avatarController.avatar?.OnExitSkillPlaying();
        if (skeletonAnimation?.State is { } state) state.EventPassed -= OnReceiveSpineEvent;
        Debug.Assert(avatarController.referencingSkillBlock == this, "アバターはこのブロックを参照していません");
        avatarController.referencingSkillBlock = null;
    }

    void OnReceiveSpineEvent(TrackEntry entry, SkeletonEvent passed)
    {
        if (passed.Name is not (SpineImpactLocalEvent or SpineEffectSmokeLocalEvent))
            _unit.NotifyBlock(id, BattleSkillUnitNotification.spineOtherLocalEvent, new BattleSkillUnitData { spineEventName = passed.Name });
    }
}
