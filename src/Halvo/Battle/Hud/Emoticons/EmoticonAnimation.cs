/*
 * The common base of the emoticons shown over an avatar. GetType maps an emoticon to the class
 * that displays it, testing the multiplayer stamps before the internal ones and falling back to
 * the text balloon. An instance is then given its direction and content by Setup, and Play and
 * Hide switch it on and off through the scale of its placement.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A stamp that pops up beside somebody.</summary>
public abstract class EmoticonAnimation : AfterEffectsAnimation, IOverAvatarUi
{
    public object? owner { get; set; }

    public SceneObject sceneObject => Object;

    /// <summary>
    /// Follows the playback and not the scale, so it turns false when the animation ends by itself,
    /// without Hide.
    /// </summary>
    public bool visible => isPlaying;

    public virtual bool leftAllowed => true;

    public bool rightAllowed => true;

    public virtual bool xOffsetEnabled => true;

    /// <summary>What has no stamp of its own is written into a balloon.</summary>
    public static Type GetType(EmoticonType type) => type switch
    {
        { multiPlayerId: EmoticonType.MultiPlayerId.Yoroshiku } => typeof(EmoticonAnimationYoroshiku),
        { multiPlayerId: EmoticonType.MultiPlayerId.Nice } => typeof(EmoticonAnimationNice),
        { multiPlayerId: EmoticonType.MultiPlayerId.Gomenne } => typeof(EmoticonAnimationGomenne),
        { multiPlayerId: EmoticonType.MultiPlayerId.Yabai } => typeof(EmoticonAnimationYabai),
        { multiPlayerId: EmoticonType.MultiPlayerId.ComeOn } => typeof(EmoticonAnimationComeOn),
        { multiPlayerId: EmoticonType.MultiPlayerId.Chance } => typeof(EmoticonAnimationChance),
        { multiPlayerId: EmoticonType.MultiPlayerId.Otsukare } => typeof(EmoticonAnimationOtsukare),
        { multiPlayerId: EmoticonType.MultiPlayerId.Arigatou } => typeof(EmoticonAnimationArigatou),
        { internalId: EmoticonType.InternalId.Burst } => typeof(EmoticonAnimationBurst),
        { internalId: EmoticonType.InternalId.Finish } => typeof(EmoticonAnimationFinish),
        _ => typeof(BattleTextEmoticon),
    };

    /// <summary>
    /// The type is not used here. BattleTextEmoticon overrides this without calling the base, so
    /// SetDirection is not reached from its Setup.
    /// </summary>
    public virtual void Setup(bool isLeft, EmoticonType type) => SetDirection(isLeft);

    /// <summary>
    /// Empty for stamps that look the same on both sides; others override it.
    /// </summary>
    public virtual void SetDirection(bool isLeft)
    {
    }

    public void Play()
    {
        // Undoes the zero scale that Hide leaves behind; without it the animation would run
        // unseen.
        Placement.LocalScale = Vector3.One;
        // The named argument picks the inherited overload and not this method again.
        Play(cutName: null);
    }

    public void Hide()
    {
        // The object stays active and only shrinks to nothing, so the next Play needs no new setup
        // to bring it back.
        Placement.LocalScale = Vector3.Zero;
        Pause();
    }
}
