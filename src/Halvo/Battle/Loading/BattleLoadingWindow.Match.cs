/*
 * Carries the window from the running search to the wipe that leads into the battle. InitMatch
 * sets the starting state and UpdateMessage moves the dots in every frame; UpdateUIForEncount
 * swaps the search for the success display and pops the icons in, after which a routine keeps them
 * pulsing. StartGame closes the cards and runs Disappear, which reports back once the wipe has
 * grown. ResetWipe undoes that wipe, so the window can be shown again.
 */
using System;
using System.Collections;
using Engine;

namespace Halvo;

/// <summary>The search, its success, and the way into the battle.</summary>
public sealed partial class BattleLoadingWindow
{
    const float MessageInterval = 0.5f, WipeWidth = 1480, WipeHeight = 852;
    const double PopDuration = 0.2;

    /// <summary>
    /// One counter picks from both arrays and wraps at the length of the first, so they must stay
    /// equally long.
    /// </summary>
    static readonly string[] Searching = ["マッチング中", "マッチング中.", "マッチング中..", "マッチング中..."], Loading = ["ロード中", "ロード中.", "ロード中..", "ロード中..."];

    float _messageTime;
    int _messageCount;

    /// <summary>A battle has been found.</summary>
    public void UpdateUIForEncount()
    {
        _matchingCancelAt = null;
        remainTimeRoot.Hide();
        matchingMessageTextRoot.Active = false;
        matchingCompleteRoot.Active = true;
        battleStartLogo.PlayAnimation();
        snsManager.ShowNotice();
        ResetIcons();
        var pop = new Sequence();
        // Every tween is inserted at 0, so all icons grow and fade in together. The pulsing starts
        // only on completion, because both work on the same scale.
        foreach (var icon in encounterIcons) pop.Insert(0, icon.FadeTo(1, PopDuration)).Insert(0, icon.Rect.ScaleTo(1, PopDuration));
        pop.OnComplete(() => StartRoutine(CoRandomScaleRoutine()));
    }

    public void StartGame(Action? onComplete)
    {
        HideUI();
        Disappear(onComplete);
    }

    public void Disappear(Action? onComplete) => new Sequence().Call(() =>
    {
        foreach (var root in disappearRoots) root.Active = false;
        disappearEffect.Object.Active = true;
    }).Append(disappearEffect.ResizeTo(new(WipeWidth, WipeHeight), PopDuration)).OnComplete(() => onComplete?.Invoke());

    void InitMatch()
    {
        matchingMessageTextRoot.Active = true;
        matchingCompleteRoot.Active = false;
        ResetIcons();
        ResetWipe();
    }

    void ResetWipe()
    {
        // Full height but no width: the wipe grows sideways only.
        disappearEffect.SizeDelta = new(0, WipeHeight);
        disappearEffect.Object.Active = false;
        foreach (var root in disappearRoots) root.Active = true;
    }

    void ResetIcons()
    {
        foreach (var icon in encounterIcons) (icon.Rect.LocalScale, icon.Color) = (new(0, 0, 1), Color.White.WithAlpha(0));
    }

    void UpdateMessage(float deltaTime)
    {
        _messageTime += deltaTime;
        if (_messageTime <= MessageInterval) return;
        _messageTime = 0;
        (matchingMessageText.Value, matchingCompleteText.Value) = (Searching[_messageCount], Loading[_messageCount]);
        // The counter runs 0, 1, 2, 3 and then (3 + 1) % 4 = 0, which drops the dots again.
        _messageCount = (_messageCount + 1) % Searching.Length;
    }

    IEnumerator CoRandomScaleRoutine()
    {
        // Without icons the loop is not entered, so no index is drawn for an empty array.
        while (encounterIcons.Length > 0)
        {
            yield return null;
            var icon = encounterIcons[Rng.Range(0, encounterIcons.Length)];
            if (icon.IsGone()) yield break;
            if (icon.Object.ActiveInHierarchy) new Sequence().Append(icon.Rect.ScaleTo(1.2f, 0.05)).Append(icon.Rect.ScaleTo(0.9f, 0.1)).Append(icon.Rect.ScaleTo(1, 0.05));
            // A pulse takes 0.05 + 0.1 + 0.05 = 0.2 seconds, so it ends within this wait even if
            // the same icon is drawn next.
            yield return new WaitSeconds(0.5f);
        }
    }
}
