using System;
using Engine;
using Halvo.Models.Data;
using Halvo.SyncTimeUtil;

namespace Halvo;

/// <summary>How long everybody may still choose where to begin.</summary>
public sealed class BattleInitialPositionMessage : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float HideX = 700, ShowSpeed = -3500, HideSpeed = 2333.3333f;

    [Layout] UiRect? slideRoot = null;
    [Layout] Image firstOrderTextImage = null!;
    [Layout] Image secondOrderTextImage = null!;
    [Layout] BattleSimpleNumber seconds = null!;
    [Layout] Text teamNameText = null!;
    [Layout] Image emblemImage = null!;

    DateTime _endTime;
    float _x;
    State _state;
    int _lastSeconds;

    public enum State { Hided = 0, Showing = 1, Shown = 2, Hiding = 3 }

    public SceneObject sceneObject => Object;

    public bool IsDisposed => slideRoot == null;

    public void Setup(Sprite? emblem, string teamName, Battle.OrderSequence orderSequence, DateTime endTime)
    {
        teamNameText.Value = teamName;
        firstOrderTextImage.Enabled = orderSequence == Battle.OrderSequence.First;
        secondOrderTextImage.Enabled = !firstOrderTextImage.Enabled;
        emblemImage.Sprite = emblem;
        emblemImage.Enabled = emblem != null;
        (_endTime, _x, _state, _lastSeconds) = (endTime, HideX, State.Hided, int.MaxValue);
        SetPosition();
    }

    public void Show() => _state = State.Showing;

    public void Hide() => _state = State.Hiding;

    public bool IsHided() => _state == State.Hided;

    public void SetPosition() => slideRoot!.X = _x;

    /// <summary>The place follows one step late.</summary>
    public void UpdatePerFrame(float deltaTime)
    {
        if (_state == State.Hided) return;
        ShowSeconds();
        if (_state == State.Shown)
        {
            if (_endTime.IsPast()) _state = State.Hiding;
            return;
        }
        SetPosition();
        if (_state == State.Showing)
        {
            if (_x <= 0) _state = State.Shown;
            else _x = Math.Max(_x + ShowSpeed * deltaTime, 0);
        }
        else if (_x >= HideX) _state = State.Hided;
        else _x = Math.Min(_x + HideSpeed * deltaTime, HideX);
    }

    public void Dispose()
    {
        slideRoot = null;
        seconds.Dispose();
    }

    void ShowSeconds()
    {
        var left = Math.Max(0, (int)MathF.Floor(_endTime.SecondsUntil()));
        if (left == _lastSeconds) return;
        _lastSeconds = left;
        seconds.SetValue(left);
        seconds.UpdateValue();
    }
}
