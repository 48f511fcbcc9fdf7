using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Emoticons and the banners of skills that are about to begin: one for each anchor at a time.</summary>
public sealed class BattleOverAvatarUiEmoticonLayer : Component, IUiComponent, IPerFrameUpdatableComponent
{
    /// <summary>In front of the interface the fighters stand larger than on the board: what is beside them keeps clear of their faces.</summary>
    const float BesideLarge = 1.4f;

    const float Small = 0.6f;

    [Layout] EmoticonAnimationAsset asset = null!;
    [Layout] BattleSkillReadyAnimation skillReadyTemplate = null!;

    readonly Dictionary<IOverAvatarUiLocator, PlayingInstance> playingInstances = [];
    EmoticonInstancePool? emoticonPool;
    OverAvatarUiPool<BattleSkillReadyAnimation>? skillReadyPool;
    BattleOverAvatarUiManager manager = null!;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => emoticonPool == null;

    public void Setup(BattleOverAvatarUiManager manager)
    {
        this.manager = manager;
        emoticonPool = new EmoticonInstancePool(asset);
        skillReadyPool = new OverAvatarUiPool<BattleSkillReadyAnimation>(skillReadyTemplate, autoRelease: true);
    }

    public void Play(IOverAvatarUiLocator locator, EmoticonType type, bool isSmall)
    {
        var playing = GetInstance(locator);
        var kind = EmoticonAnimation.GetType(type);
        if (!IsHeld(playing, locator, kind)) Take(playing, emoticonPool?.Get(kind, playing.root.Object, locator), locator);
        if (playing.ui is not EmoticonAnimation emoticon) return;
        Begin(playing, locator, isSmall);
        emoticon.Setup(locator.isLeft, type);
        emoticon.Play();
    }

    public void Play(IOverAvatarUiLocator locator, SkillData skill, bool isEffectRed, bool isSmall)
    {
        var playing = GetInstance(locator);
        if (!IsHeld(playing, locator, typeof(BattleSkillReadyAnimation))) Take(playing, skillReadyPool?.Get(playing.root.Object, locator), locator);
        if (playing.ui is not BattleSkillReadyAnimation banner) return;
        Begin(playing, locator, isSmall);
        banner.PlayAction(skill, isEffectRed);
    }

    public void UpdatePerFrame(float deltaTime)
    {
        foreach (var (locator, playing) in playingInstances)
        {
            if (playing.ui == null) continue;
            // Somebody else may have got it since it ended.
            if (playing.ui.visible && playing.ui.owner == locator) UpdateTransform(locator, playing, playing.ui);
            else playing.ui = null;
        }
    }

    public void Dispose()
    {
        emoticonPool?.Dispose();
        skillReadyPool?.Dispose();
        (emoticonPool, skillReadyPool) = (null, null);
        playingInstances.Clear();
    }

    PlayingInstance GetInstance(IOverAvatarUiLocator locator)
    {
        if (playingInstances.TryGetValue(locator, out var playing)) return playing;
        playing = new PlayingInstance(new SceneObject(locator.GetType().Name, Object).Rect);
        playingInstances.Add(locator, playing);
        return playing;
    }

    static bool IsHeld(PlayingInstance playing, IOverAvatarUiLocator locator, Type kind) => playing.ui?.owner == locator && playing.ui.GetType() == kind;

    static void Take(PlayingInstance playing, IOverAvatarUi? next, IOverAvatarUiLocator locator)
    {
        if (playing.ui?.owner == locator) playing.ui.Hide();
        playing.ui = next;
    }

    void Begin(PlayingInstance playing, IOverAvatarUiLocator locator, bool isSmall)
    {
        playing.size = isSmall ? Small : 1;
        playing.firstPosition = locator.position;
        UpdateTransform(locator, playing, playing.ui!);
        playing.root.Object.MoveToFront();
    }

    void UpdateTransform(IOverAvatarUiLocator locator, PlayingInstance playing, IOverAvatarUi ui)
    {
        var x = 0f;
        if (ui.xOffsetEnabled)
        {
            var isLeft = locator.isLeft ? ui.leftAllowed : !ui.rightAllowed;
            ui.SetDirection(isLeft);
            x = isLeft ? -locator.offsetX : locator.offsetX;
            x *= locator.is3d ? playing.size : BesideLarge;
        }
        var position = locator.stayAtFirstPosition ? playing.firstPosition : locator.position;
        manager.CalculateTransform(out var scale, out var place, Rect, position, x, locator.offsetY, locator.is3d);
        playing.root.LocalPosition = place;
        playing.root.LocalScale = new Vector3(scale * playing.size, scale * playing.size, 1);
    }

    sealed class PlayingInstance(UiRect root)
    {
        public readonly UiRect root = root;
        public IOverAvatarUi? ui;
        public Vector3 firstPosition;
        public float size;
    }
}
