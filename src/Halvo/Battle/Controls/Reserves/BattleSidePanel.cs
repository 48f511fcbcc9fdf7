/*
 * Slides a panel between x 700 and 0 and shows the seconds left as one digit. Its owner calls
 * Setup, then Show and Hide as needed, and UpdatePerFrame each frame. _frame counts up to 6 while
 * appearing and back down while hiding, so a Hide in the middle turns round from where the panel
 * is.
 */
using System;
using Engine;
using Halvo.SyncTimeUtil;

namespace Halvo;

/// <summary>A panel that slides in from the right and counts the last seconds down.</summary>
public sealed class BattleSidePanel : Component, IUiComponent
{
    const int FrameRate = 30;
    /// <summary>
    /// In frames: 6 at 30 a second make 0.2 seconds.
    /// </summary>
    const int Duration = 6;
    const float HiddenX = 700;

    [Layout] Image restSeconds = null!;
    [Layout] Sprite[] digitSprites = [];

    float _frame;

    public enum State { NotInitialized = 0, Idle = 1, Appearing = 2, Shown = 3, Hiding = 4 }

    public State state { get; private set; }

    public bool isOpen => state is State.Appearing or State.Shown;

    public void Setup()
    {
        Object.Active = false;
        (state, _frame) = (State.Idle, 0);
    }

    public void Show()
    {
        Object.Active = true;
        (state, _frame) = (State.Appearing, 0);
    }

    public void Hide()
    {
        // Hiding again, or before the panel was opened, changes nothing.
        if (isOpen) state = State.Hiding;
    }

    /// <returns>It has gone just now.</returns>
    public bool UpdatePerFrame(float deltaTime, DateTime endTime)
    {
        if (state is State.NotInitialized or State.Idle) return false;
        if (state != State.Shown) Slide(deltaTime);
        // Cut to whole seconds within 0 to 9: 12.7 shows 9, 3.8 shows 3, a time gone by shows 0.
        // The layout therefore has to supply ten sprites.
        restSeconds.Sprite = digitSprites[Math.Clamp((int)endTime.SecondsUntil(), 0, 9)];
        // Idle was ruled out at the top, so here it means that Slide has just finished hiding.
        return state == State.Idle;
    }

    void Slide(float deltaTime)
    {
        _frame += (state == State.Hiding ? -FrameRate : FrameRate) * deltaTime;
        Rect.AnchoredPosition = new(HiddenX * (1 - Math.Clamp(_frame / Duration, 0, 1)), 0);
        // The overshoot is cut off at 6, so that a later Hide starts moving at once.
        if (_frame >= Duration && state == State.Appearing) (state, _frame) = (State.Shown, Duration);
        else if (_frame < 0)
        {
            Object.Active = false;
            (state, _frame) = (State.Idle, 0);
        }
    }
}
