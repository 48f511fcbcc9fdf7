/*
 * Shows and hides the loading window and keeps its members, countdown and emoticons up to date.
 * Display is the way in: it closes the cards, kills a running fade and goes to Show or Hide. Show
 * covers the content with a black image, and CoUncover fades that away when the members are
 * dressed or the wait is over. Each frame updates the emoticon menu, the search text and the
 * remaining time. The matching logic handed over by SetBattleMatchingLogic receives the player's
 * emoticons and is disposed in Format.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// Stands between a room and its battle: the members, their cards and how long the search may take; then the battle that was found.
/// It keeps the room's connection until the battle has begun.
/// </summary>
public sealed partial class BattleLoadingWindow : SceneRoot
{
    /// <summary>
    /// Seconds after which the window is uncovered even if some member is still not complete.
    /// </summary>
    const float LongestDressing = 1.5f;

    [Layout] CanvasGroup contentGroup = null!;
    [Layout] CanvasGroup blackImage = null!;
    [Layout] Canvas[] uiCanvas = [];
    [Layout] Graphic ground = null!;
    [Layout] ShowHideTween remainTimeRoot = null!;
    [Layout] Text remainTime = null!;
    [Layout] BattleMatchingJoinedUser[] characters = [];
    [Layout] BattleEmoticonMenu emoticonMenu = null!;
    [Layout] BattleLoadingSnsWindowManager snsManager = null!;
    [Layout] BattleLoadingDeck deckDisplay = null!;

    /// <summary>An empty place has no cards to show.</summary>
    [Layout] SceneObject[] deckButtons = [];

    /// <summary>Light up over the member whose cards are open.</summary>
    [Layout] SceneObject[] deckSelections = [];

    [Layout] SceneObject matchingMessageTextRoot = null!;
    [Layout] Text matchingMessageText = null!;
    [Layout] SceneObject matchingCompleteRoot = null!;
    [Layout] Text matchingCompleteText = null!;
    [Layout] Image[] encounterIcons = [];
    [Layout] BattleLoadingBattleStartLogo battleStartLogo = null!;

    /// <summary>What goes when the wipe covers the screen.</summary>
    [Layout] SceneObject[] disappearRoots = [];
    [Layout] UiRect disappearEffect = null!;

    /// <summary>Fading in and fading out are never at work together.</summary>
    Sequence? _fade;
    /// <summary>
    /// Set from outside and disposed here; it may already be disposed, so each use checks that
    /// first.
    /// </summary>
    BattleMatchingLogic? _logic;
    /// <summary>
    /// Null means that no countdown runs.
    /// </summary>
    DateTime? _matchingCancelAt;
    /// <summary>
    /// The last members given, kept so that Show can set them up again; Hide forgets them.
    /// </summary>
    IReadOnlyList<RoomUserData>? _users;

    /// <summary>From now on it belongs to this window.</summary>
    public void SetBattleMatchingLogic(BattleMatchingLogic logic) => _logic = logic;

    public override void StartScene()
    {
        base.StartScene();
        ground.Color = MyUserData.Instance?.GetFactionColor() ?? FactionData.factionEmptyColor;
        InitializeEmoticon();
        SoundData.PlayBgm(GetType());
    }

    public void Display(bool isDisplay, bool isImmediately)
    {
        HideUI();
        // A fade left running would go on changing the alpha that Show or Hide is about to set,
        // and its last step could switch off content that has just been shown.
        _fade?.Kill();
        _fade = null;
        if (isDisplay) Show(isImmediately);
        else Hide(isImmediately);
    }

    public void ShowAvatars(IReadOnlyList<RoomUserData> users)
    {
        _users = users;
        // The loop goes over places, not users. With 4 places and 2 users, places 2 and 3 are set
        // up with null and lose their button; users beyond the last place are not shown. There
        // must be a deck button for each place.
        for (var i = 0; i < characters.Length; i++)
        {
            characters[i].Setup(i < users.Count ? users[i] : null);
            deckButtons[i].Active = i < users.Count;
        }
    }

    /// <param name="cancelAt">When the search is given up.</param>
    public void SetMatchingCancelAt(DateTime? cancelAt)
    {
        _matchingCancelAt = cancelAt;
        // Writes the new seconds before the countdown appears, instead of waiting for the next
        // frame.
        UpdateCancelAt();
        if (cancelAt == null) return;
        if (remainTimeRoot.Object.ActiveInHierarchy) remainTimeRoot.Show();
        else remainTimeRoot.ShowImmediately();
    }

    /// <summary>
    /// The check for a positive id keeps the 0 that stands for missing user data from matching a
    /// place. An unknown user plays nothing.
    /// </summary>
    public void PlayEmoticon(long userId, EmoticonType emoticonType) => Array.Find(characters, one => one.userId == userId && userId > 0)?.PlayEmoticon(emoticonType);

    protected override void Init()
    {
        base.Init();
        InitMatch();
        blackImage.Object.Active = false;
    }

    protected override void OnUpdate()
    {
        PerFrameUpdatable.UpdatePerFrame(emoticonMenu, Time.Delta);
        UpdateMessage(Time.Delta);
        UpdateCancelAt();
    }

    protected override void Format()
    {
        if (_logic is { disposed: false }) _logic.Dispose();
        _logic = null;
        generalHeader.HideImmediately();
        base.Format();
    }

    void Show(bool isImmediately)
    {
        // An earlier Disappear leaves the wipe stretched and the roots switched off; both must be
        // put back before the content is seen.
        ResetWipe();
        contentGroup.Object.Active = true;
        blackImage.Object.Active = !isImmediately;
        // The content is opaque from the start. Only the black image fades, so half-dressed
        // members stay covered.
        blackImage.Alpha = contentGroup.Alpha = 1;
        generalHeader.Setup(nameof(BattleLoadingWindow), GeneralHeader.DisplayType.Description).HideHeaderBackButton().ShowImmediately();
        if (_users != null) ShowAvatars(_users);
        foreach (var canvas in uiCanvas) canvas.Object.Active = true;
        if (!isImmediately) StartRoutine(CoUncover());
    }

    /// <summary>The window is seen when everybody stands there.</summary>
    IEnumerator CoUncover()
    {
        // Looks once per frame and ends at the first of two events: all members are complete, or
        // 1.5 seconds have passed.
        for (var until = Time.Now + LongestDressing; Time.Now < until && !Array.TrueForAll(characters, static one => one.isComplete);) yield return null;
        // Hide switches the black image off, so a routine that was still waiting at that moment
        // starts no fade over the hidden window.
        if (blackImage.Object.Active) _fade = new Sequence().Append(blackImage.FadeTo(0, 0.4)).Call(() => blackImage.Object.Active = false);
    }

    void Hide(bool isImmediately)
    {
        blackImage.Object.Active = false;
        // The next Show must not bring back the members of this room; it sets up members only if
        // ShowAvatars has been called again.
        _users = null;
        // For a fade the canvases must stay active until its last step switches them off; an
        // immediate hide drops them now.
        foreach (var canvas in uiCanvas) canvas.Object.Active = !isImmediately;
        if (isImmediately)
        {
            contentGroup.Alpha = 0;
            contentGroup.Object.Active = false;
        }
        else _fade = new Sequence().Append(contentGroup.FadeTo(0, 0.2)).Call(() =>
        {
            contentGroup.Object.Active = false;
            foreach (var canvas in uiCanvas) canvas.Object.Active = false;
        });
    }

    void InitializeEmoticon()
    {
        emoticonMenu.Object.Active = true;
        emoticonMenu.Setup(name =>
        {
            var type = new EmoticonType(name);
            // The player's own emoticon is played here without waiting for an answer, then sent on
            // if the logic is still alive.
            PlayEmoticon(MyUserData.Instance?.user.id ?? 0, type);
            if (_logic is { disposed: false }) _logic.RequestEmoticon(type.id);
        }, HideUI);
        emoticonMenu.SetStyle(BattleEmoticonMenu.Style.Matching, EmoticonType.multiPlayerTypesForNonBattle);
    }

    void UpdateCancelAt()
    {
        var left = _matchingCancelAt is { } until ? (until - DateTimeUtil.Now).TotalSeconds : 0;
        // The cast cuts off the fraction: 12.9 seconds are shown as 12, and the last second as 0.
        if (left > 0) remainTime.Value = $"{(int)left}";
        else if (_matchingCancelAt == null || !remainTimeRoot.Object.ActiveInHierarchy) remainTimeRoot.HideImmediately();
        else
        {
            _matchingCancelAt = null;
            remainTimeRoot.Hide();
        }
    }
}
