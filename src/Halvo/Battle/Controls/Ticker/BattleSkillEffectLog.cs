/*
 * Runs a ticker line through its states: it waits hidden, slides in from x -660, stays, and then
 * takes the next message or slides out. Add may queue raw messages at any time; SetNewText has
 * each one formatted only when its turn comes, so names are looked up late. Setup has to come
 * first, as it makes the formatter and leaves Unknown, a state in which no message is taken. Each
 * change of state in UpdatePerFrame starts _time again at 0.
 */
using System;
using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>One line that tells what skills have done, one message after the other.</summary>
public sealed class BattleSkillEffectLog : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float HideX = -660;
    const float AppearingDuration = 0.3f;
    const float HidingDuration = 0.6f;
    const float DefaultShowDuration = 2.2f;
    const float VisibleWidth = 416;

    /// <summary>The plate is so much wider than its words.</summary>
    const float PlateMargin = 60;

    readonly Queue<string> _queue = [];

    [Layout] Text? text = null;
    [Layout] UiRect plate = null!;

    BattleSkillMessage _message = null!;
    State _state;
    float _time;
    /// <summary>
    /// Set for each message by SetNewText: 2.2 seconds, or 1.1 when more are waiting behind it.
    /// </summary>
    float _showDuration;
    float _textWidth;

    public enum State { Unknown = 0, Hided = 1, Appearing = 2, Shown = 3, Hiding = 4 }

    public SceneObject sceneObject => Object;

    public bool IsDisposed => text == null;

    public void Setup(BattleLogic logic)
    {
        _message = new BattleSkillMessage(logic);
        _queue.Clear();
        SetX(HideX);
        text!.Value = "";
        _state = State.Hided;
    }

    public void Add(string? message)
    {
        if (!string.IsNullOrEmpty(message)) _queue.Enqueue(message);
    }

    public void UpdatePerFrame(float deltaTime)
    {
        _time += deltaTime;
        switch (_state)
        {
            case State.Hided:
                if (_queue.Count > 0) SetNewText();
                break;
            case State.Appearing:
                // Fast at first, then slower: the factor falls from 1 to e^-5, about 0.007, so x
                // goes from -660 to about -4.4.
                SetX(HideX * MathF.Exp(-5 * _time / AppearingDuration));
                if (_time >= AppearingDuration) (_state, _time) = (State.Shown, 0);
                break;
            case State.Shown:
                UpdateTextScroll();
                if (_time < _showDuration) break;
                // With more in the queue the plate does not slide out; the next line begins with
                // Appearing, from the left again.
                if (_queue.Count > 0) SetNewText();
                else (_state, _time) = (State.Hiding, 0);
                break;
            case State.Hiding:
                // The same curve the other way, from 0 to about -656.
                SetX(HideX * (1 - MathF.Exp(-5 * _time / HidingDuration)));
                if (_time < HidingDuration) break;
                (_state, _time) = (State.Hided, 0);
                text!.Enabled = false;
                text.Value = "";
                break;
        }
    }

    public void Dispose()
    {
        text = null;
        _queue.Clear();
    }

    void SetNewText()
    {
        var line = _message.Format(_queue.Dequeue());
        if (line.Length > 0)
        {
            text!.Value = line;
            _textWidth = text.PreferredWidth;
            text.Rect.SetSizeDeltaX(_textWidth);
            // The plate grows with the words only up to the visible width: a text of 300 gives
            // 360, one of 600 gives 476.
            plate.SetSizeDeltaX(Math.Min(_textWidth, VisibleWidth) + PlateMargin);
        }
        text!.Enabled = true;
        // The line before may have been scrolled to the left, so the new one starts at 0 again.
        text.Rect.SetAnchoredPositionX(0);
        (_state, _time, _showDuration) = (State.Appearing, 0, _queue.Count > 0 ? DefaultShowDuration / 2 : DefaultShowDuration);
    }

    /// <summary>A long line has been read to its end when half of its time is over.</summary>
    void UpdateTextScroll()
    {
        // A text of 616 has 200 too many. With 2.2 seconds to show, x is -100 after 0.55 seconds
        // and -200 after 1.1, when the whole excess has passed; it then moves on at the same
        // speed.
        if (_textWidth > VisibleWidth) text!.Rect.SetAnchoredPositionX(Math.Min(0, _time * (_textWidth - VisibleWidth) / (-0.5f * _showDuration)));
    }

    void SetX(float x) => Rect.SetAnchoredPositionX(x);
}
