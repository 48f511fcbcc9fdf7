using System;
using Engine;

namespace Halvo;

public sealed partial class HalvoAvatarController
{
    public const string SpineEventEffectSmoke = "effect_smoke";

    public delegate void OnReceiveSpineEventEffectSmokeHandler();

    /// <summary>A foot of the running figure raises dust.</summary>
    public OnReceiveSpineEventEffectSmokeHandler? onReceiveSpineEventEffectSmoke { get; set; }

    /// <summary>What moves the figure now, so that nothing else does.</summary>
    public object? referencingSkillBlock { get; set; }

    public bool isPlayingSkill => referencingSkillBlock != null;

    public bool isDying
    {
        get => avatar is { isDying: true };
        set
        {
            if (avatar != null) avatar.isDying = value;
        }
    }

    public void PlayIdleAnimation(bool withCharacterIdle)
    {
        if (isReady && !isPlayingSkill) avatar?.PlayIdleAnimation(withCharacterIdle);
    }

    /// <summary>Then it idles.</summary>
    public TrackEntry? PlayAnimationOnce(string motionKey) => avatar?.PlayAnimationWithKey(motionKey, completedOneTime: Idle);

    public void PlayWalkAnimation() => avatar?.PlayAnimationWithKey(AnimationMapper.Key_run, loop: true);

    public void PlayChargeAnimation() => avatar?.PlayReadyAnimation();

    public void PlayEmoticon(EmoticonType emoticonType)
    {
        if (!isPlayingSkill && KeyOf(emoticonType) is { } key) PlayAnimationOnce(key);
    }

    public void PlayReinforce()
    {
        if (isPlayingSkill || avatar == null) return;
        var ready = avatar.GetReadyAnimationNameRandom();
        // A motion that is running already tells nobody of its end.
        if (avatar.skeletonAnimation?.State?.Current is { IsComplete: false } running && running.Name == ready) PlayAnimationOnce("reinforce");
        else avatar.PlayAnimationWithName(ready, completedOneTime: () => PlayAnimationOnce("reinforce"));
    }

    /// <param name="onComplete">Not called while running, which has no end.</param>
    public void PlayMoveAnimation(BattleGamePlayerMovePose movePose, HalvoSpineAvatar.OnAnimationCompletedDelegate? onComplete = null)
    {
        if (movePose == BattleGamePlayerMovePose.Run) PlayWalkAnimation();
        else avatar?.PlayAnimationWithKey(KeyOf(movePose) + "_start", completedOneTime: onComplete);
    }

    public void StopMoveAnimation(BattleGamePlayerMovePose movePose, HalvoSpineAvatar.OnAnimationCompletedDelegate? onComplete = null) =>
        avatar?.PlayAnimationWithKey(KeyOf(movePose) + "_stop", completedOneTime: () =>
        {
            onComplete?.Invoke();
            Idle();
        });

    public void OnReceiveSpineEvent(TrackEntry entry, SkeletonEvent passed)
    {
        if (passed.Name == SpineEventEffectSmoke) onReceiveSpineEventEffectSmoke?.Invoke();
    }

    void Idle() => avatar?.PlayIdleAnimation(withCharacterIdle: true);

    static string KeyOf(BattleGamePlayerMovePose movePose) => movePose switch
    {
        BattleGamePlayerMovePose.Run or BattleGamePlayerMovePose.Rapid => "run",
        BattleGamePlayerMovePose.Jump => "jump",
        _ => throw new ArgumentException("指定した移動のアニメを探せませんでした"),
    };

    /// <summary>Null for a feeling that moves nobody.</summary>
    static string? KeyOf(EmoticonType emoticon) => (emoticon.category, emoticon.id) switch
    {
        (EmoticonType.Category.MultiPlayer, 1 or 6 or 7 or 8) or (EmoticonType.Category.Internal, 2 or 3) => "emoticon_greeting",
        (EmoticonType.Category.MultiPlayer, 2) or (EmoticonType.Category.Internal, 4) => "emoticon_happy",
        (EmoticonType.Category.MultiPlayer, 3 or 4) => "emoticon_discouragement",
        (EmoticonType.Category.MultiPlayer, 5) or (EmoticonType.Category.Internal, 1) => "emoticon_gust",
        _ => null,
    };
}
