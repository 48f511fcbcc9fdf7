using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A stamp that pops up beside somebody.</summary>
public abstract class EmoticonAnimation : AfterEffectsAnimation, IOverAvatarUi
{
    public object? owner { get; set; }

    public SceneObject sceneObject => Object;

    public bool visible => isPlaying;

    public virtual bool leftAllowed => true;

    public bool rightAllowed => true;

    public virtual bool xOffsetEnabled => true;

    /// <summary>What has no stamp of its own is written into a balloon.</summary>
    public static Type GetType(EmoticonType type) => type switch
    {
        { multiPlayerId: 1 } => typeof(EmoticonAnimationYoroshiku),
        { multiPlayerId: 2 } => typeof(EmoticonAnimationNice),
        { multiPlayerId: 3 } => typeof(EmoticonAnimationGomenne),
        { multiPlayerId: 4 } => typeof(EmoticonAnimationYabai),
        { multiPlayerId: 5 } => typeof(EmoticonAnimationComeOn),
        { multiPlayerId: 6 } => typeof(EmoticonAnimationChance),
        { multiPlayerId: 7 } => typeof(EmoticonAnimationOtsukare),
        { multiPlayerId: 8 } => typeof(EmoticonAnimationArigatou),
        { internalId: 1 } => typeof(EmoticonAnimationBurst),
        { internalId: 3 } => typeof(EmoticonAnimationFinish),
        _ => typeof(BattleTextEmoticon),
    };

    public virtual void Setup(bool isLeft, EmoticonType type) => SetDirection(isLeft);

    public virtual void SetDirection(bool isLeft)
    {
    }

    public void Play()
    {
        Placement.LocalScale = Vector3.One;
        Play(null);
    }

    public void Hide()
    {
        Placement.LocalScale = Vector3.Zero;
        Pause();
    }
}
