/*
 * Plays the meeting of two factions before a battle room opens. Show loads both emblems and starts
 * the animation when the second load has reported; Part waits for the change of scene, plays the
 * way out and hides the window. _isPlaying is true from Show until Hide, the loading included, and
 * TryClose answers with it. The picture slots are let go in Format.
 */
using System;
using System.Collections;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Before the room: both factions face to face.</summary>
public sealed class FactionBattleStartWindow : SceneRoot
{
    readonly PictureSlot _friend = new();
    readonly PictureSlot _enemy = new();

    [Layout] FactionBattleStart animation = null!;

    bool _isPlaying;

    public override void StartScene()
    {
        base.StartScene();
        Hide();
    }

    /// <summary>
    /// Sets both at once: the animation is switched off and TryClose gives false again.
    /// </summary>
    public void Hide() => animation.Object.Active = _isPlaying = false;

    /// <summary>While it plays nothing closes.</summary>
    public override bool TryClose() => _isPlaying;

    public void Show(Param param, Action? onComplete)
    {
        SoundData.Play(SoundData.Bgm.Matching);
        generalHeader.HideImmediately();
        generalBackButton.HideImmediately();
        // Set before the loading starts, so the window already counts as playing while there is
        // nothing to see.
        _isPlaying = true;
        Sprite? friend = null, enemy = null;
        // The number of pictures awaited; it has to match the calls of Load below.
        var left = 2;
        Load(_friend, param.allyFactionId, sprite => friend = sprite);
        Load(_enemy, param.opponentFactionId, sprite => enemy = sprite);

        // Both callbacks come through here, in either order, and the one that brings left to 0
        // starts the animation. A picture that failed is logged and counted too, so the animation
        // runs with null in its place and onComplete is not lost.
        void Load(PictureSlot slot, int factionId, Action<Sprite?> keep) => slot.Load(token => FactionData.LoadFactionEmblemAsync(Object, factionId, FactionData.FactionEmblemType.Size500x500, token), sprite =>
        {
            if (sprite == null) Debug.LogError("can't load emblem500x500 factionId=" + factionId);
            keep(sprite);
            if (--left > 0) return;
            animation.Object.Active = true;
            animation.Play(friend, enemy, param.allyFactionId, param.opponentFactionId, FactionData.Get(param.allyFactionId), FactionData.Get(param.opponentFactionId), onComplete);
        });
    }

    /// <summary>The two sides stand until the new screen is there, then they part. If it could not open, the house is there again.</summary>
    public void Part()
    {
        // The steps run over several frames, so Part returns before the animation has begun.
        StartRoutine(Steps());

        IEnumerator Steps()
        {
            while (sceneManager.isChanging) yield return null;
            yield return new WaitSeconds(0.2f);
            // Looked up only after the change is over, because before that the active scene could
            // still be the old one. It is null if another screen has opened.
            var home = sceneManager.GetActiveScene<FactionTopScene>();
            home?.Reload();
            // Hiding waits for the end of the animation. If the faction screen is active, the
            // window is only hidden and can be shown again; otherwise its scene is removed.
            animation.Play("leave", () =>
            {
                Hide();
                if (home == null) sceneManager.RemoveScene<FactionBattleStartWindow>();
            });
        }
    }

    protected override void Format()
    {
        base.Format();
        // Both slots were filled by Show and belong to this window, so they are released with it.
        _friend.Dispose();
        _enemy.Dispose();
    }

    public sealed record Param(int allyFactionId, int opponentFactionId);
}
