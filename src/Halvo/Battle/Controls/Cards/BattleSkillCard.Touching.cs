using System;
using System.Numerics;
using Engine;

namespace Halvo;

public sealed partial class BattleSkillCard : IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IFocusable
{
    const float LeastFocus = 200;

    /// <summary>A press has begun here and has not left.</summary>
    bool _pressed;

    public bool isFocusable => IsInvokable;

    public void OnPointerDown(Pointer pointer)
    {
        if (IsDisposed || state != State.Idle || !_container!.TryTakeFinger(pointer.Id)) return;
        _container.OnBeginTouch(this);
        _pressed = true;
    }

    /// <summary>A finger that slides on from another card shows this one.</summary>
    public void OnPointerEnter(Pointer pointer)
    {
        if (IsDisposed || pointer.Pressed == null || !_container!.IsTouchedBy(pointer.Id)) return;
        _container.OnBeginTouch(this);
    }

    public void OnPointerExit(Pointer pointer)
    {
        if (_container?.IsTouchedBy(pointer.Id) == true) LetGo();
    }

    public void OnPointerUp(Pointer pointer)
    {
        if (IsDisposed || !_container!.IsTouchedBy(pointer.Id)) return;
        if (_pressed && skill != null && !_container.IsSkillDetailShown() && state == State.Idle)
        {
            if (IsInvokable)
            {
                state = State.Selected;
                animator.Play("Consume");
                Tweens.Kill(Rect);
                Rect.AnchoredPosition = outside;
                SetSelectable(false);
                _container.OnCardClick(this, SelectType.Invoke);
            }
            else _container.OnCardClick(this, SelectType.Preview);
        }
        _container.OnEndTouch();
    }

    public void ShowTouch() => shineMask.SetSkillDetailMaskVisible(true);

    /// <summary>The finger has left the card, or what it does no longer counts.</summary>
    public void LetGo()
    {
        shineMask.SetSkillDetailMaskVisible(false);
        _pressed = false;
    }

    public float GetFocusDiameter() => Math.Max(LeastFocus, Rect.Height);

    public Vector3 GetFocusCenter() => Placement.Position;

    public Vector2 GetScreenPoint() => BattleScreenPoint.Of(Rect, 0, 1);

    public void OnHighlight() => SetHighlighted(true);

    public void OnUnhighlight() => SetHighlighted(false);

    void SetHighlighted(bool isHighlighted)
    {
        _isHightedForTutorial = isHighlighted;
        raycaster.Enabled = isHighlighted && skill != null;
        UpdateGray();
    }
}
