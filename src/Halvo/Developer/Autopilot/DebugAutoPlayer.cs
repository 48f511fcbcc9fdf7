/*
 * Drives the game through a ScreenFinger, once per UpdatePerFrame. While a battle is unsettled,
 * the place to tap comes from PageTurner.Uncover or else the BoardReader; at other times it comes
 * from PageTurner alone. Tap hands that place to the finger, starts the next pause and moves a
 * mark there. The marks and their ages are parallel arrays used as a ring, which SetTapCount
 * replaces together.
 */
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Plays battles by taps alone, from the first card to the last page of the result. Marks show where it has tapped.</summary>
public sealed class DebugAutoPlayer : IPerFrameUpdatable
{
    const float BoardPause = 0.25f, PagePause = 1, MarkSeconds = 1.5f, MarkSize = 30, Away = -100;

    readonly BoardReader _board = new();
    readonly ScreenFinger _finger;
    readonly PageTurner _pages;
    DebugUiManager? _ui;
    DebugUiButton? _button;
    DebugUiButton[]? _pointerMarks;
    float[] _markAges = [];
    int _nextMark;
    float _pause;

    public DebugAutoPlayer(DebugUiManager ui)
    {
        _ui = ui;
        _finger = new ScreenFinger(ui);
        _pages = new PageTurner(_finger);
        _button = new DebugUiButton("自動操縦中", 80, 20, false) { enabled = enabled, clickable = false };
        ui.Add(_button, 1136 - _button.width, 640 - _button.height);
        SetTapCount(5);
    }

    /// <summary>Seen from the next frame on.</summary>
    public bool enabled { get; set; }

    /// <summary>Also goes from the title to the home.</summary>
    public bool goesHome { get; set; }

    public bool isHome => _pages.IsHome;

    /// <summary>
    /// Follows the manager instead of a flag of its own; Dispose lets go of it by setting _ui to
    /// null.
    /// </summary>
    public bool IsDisposed => _ui.IsGone();

    /// <summary>So many taps are marked at once.</summary>
    public void SetTapCount(int count)
    {
        // The old marks must leave the manager before the array that holds them is replaced.
        foreach (var mark in _pointerMarks ?? []) _ui!.Remove(mark);
        _pointerMarks = new DebugUiButton[count < 1 ? 0 : count];
        (_markAges, _nextMark) = (new float[_pointerMarks.Length], 0);
        for (var i = 0; i < _pointerMarks.Length; i++)
        {
            _pointerMarks[i] = new DebugUiButton("x", MarkSize, MarkSize, false) { enabled = enabled, clickable = false };
            _ui!.Add(_pointerMarks[i], Away, Away);
        }
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (IsDisposed) return;
        ShowMarks(deltaTime);
        // Comes before the check of enabled, so a tap under way is carried on after the player is
        // switched off.
        _finger.Step(deltaTime);
        // The pause runs down only while enabled and with the finger up, because the earlier
        // conditions return first.
        if (!enabled || _finger.IsDown || (_pause -= deltaTime) > 0) return;
        // Uncover goes first: the board is not read while a button of a covering window can be
        // tapped.
        if (BoardReader.Battle is { logic.isSettled: false } master) Tap(_pages.Uncover() ?? _board.Next(master), BoardPause);
        else Tap(_pages.LeaveBattle() ?? (goesHome ? _pages.GoHome() : null), PagePause);
    }

    public void Dispose()
    {
        if (_ui.OrNull() is { } ui && !ui.IsDisposed)
        {
            _finger.Rest();
            ui.Remove(_button!);
            foreach (var mark in _pointerMarks!) ui.Remove(mark);
        }
        (_ui, _button, _pointerMarks) = (null, null, null);
    }

    void Tap(Vector2? point, float pause)
    {
        // Set even when there is nothing to tap, so the search is not repeated each frame.
        _pause = pause;
        if (point is not { } place) return;
        _finger.Tap(place);
        // With no marks the modulo below would divide by zero.
        if (_pointerMarks!.Length == 0) return;
        var (x, y) = (place.X, place.Y);
        _ui!.ConvertCoordFromEngineScreen(ref x, ref y);
        _pointerMarks[_nextMark].SetLocalPosition(x - MarkSize / 2, y - MarkSize / 2);
        _markAges[_nextMark] = 0;
        // The oldest mark is reused next: with five marks, index 4 is followed by 0.
        _nextMark = (_nextMark + 1) % _pointerMarks.Length;
    }

    void ShowMarks(float deltaTime)
    {
        _button!.enabled = enabled;
        for (var i = 0; i < _pointerMarks!.Length; i++)
        {
            _pointerMarks[i].enabled = enabled;
            if ((_markAges[i] += deltaTime) > MarkSeconds) _pointerMarks[i].SetLocalPosition(Away, Away);
        }
    }
}
