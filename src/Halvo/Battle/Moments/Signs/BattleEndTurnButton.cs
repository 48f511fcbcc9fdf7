using System;
using System.Numerics;
using Engine;
using Halvo.Util;

namespace Halvo;

/// <summary>Ends the own order early. It flashes when it is tapped, and goes with the flash.</summary>
public sealed class BattleEndTurnButton : Component, IUiComponent, IPointerClick, IPerFrameUpdatableComponent, IFocusable
{
    const float FrameRate = 30, Idle = -1;
    const float Disabled = 0.5f, Gray = 0.4f;

    static readonly AfterEffectsCurveFloat
        FlashAlpha = new([60, 62, 67], [100, 40, 0], isPercent: true, removeLeadTime: true),
        ColorBlend = new([60, 62], [100, 0], isPercent: true, removeLeadTime: true);

    static readonly Color EffectFinalColor = ColorUtil.MakeA1(0xFFFE00);

    [Layout("base")] Graphic? face = null;
    [Layout] Graphic tapEffect = null!;

    /// <summary>Takes the taps while the button is grey.</summary>
    [Layout] SceneObject closed = null!;

    float _frame;
    Action? _onClick, _onClosedClick;

    /// <summary>Off: the button stays until its owner hides it.</summary>
    public bool hideAutomatically { get; set; } = true;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => face == null;

    public bool isFocusable => face is { Touchable: true, Object.Active: true };

    /// <param name="onClosedClick">Says why the turn cannot be ended now.</param>
    public void Setup(Action onClick, Action? onClosedClick = null)
    {
        (_onClick, _onClosedClick) = (onClick, onClosedClick);
        Hide();
    }

    public void Show() => SetShown(true);

    public void Hide()
    {
        if (!hideAutomatically) SetShown(false);
        else if (_frame < 0) _frame = 0;
    }

    public void SetClickable(bool clickable)
    {
        face!.Touchable = tapEffect.Touchable = clickable;
        face.Color = clickable ? Color.White : new Color(Disabled, Disabled, Disabled);
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (BattleTutorialManager.IsClickButtonLocked) return;
        if (BattleTutorialManager.IsTurnEndButtonLocked)
        {
            OnClosedClick();
            return;
        }
        _frame = 0;
        tapEffect.Enabled = true;
        _onClick?.Invoke();
    }

    public float GetFocusDiameter() => Math.Max(200, Rect.Width);

    public Vector3 GetFocusCenter() => MathUtil.GetCenterWorldPosition(Rect);

    public Vector2 GetScreenPoint() => BattleScreenPoint.Of(Rect, 0, 0);

    public void OnHighlight() => Highlight(true, 1);

    public void OnUnhighlight() => Highlight(false, Gray);

    public void UpdatePerFrame(float deltaTime)
    {
        if (_frame < 0) return;
        tapEffect.Color = Color.Lerp(EffectFinalColor, Color.White, ColorBlend.Get(_frame)).WithAlpha(FlashAlpha.Get(_frame));
        if (_frame < FlashAlpha.duration)
        {
            _frame += FrameRate * deltaTime;
            return;
        }
        if (hideAutomatically) SetShown(false);
        _frame = Idle;
    }

    public void Dispose() => (face, _onClick, _onClosedClick) = (null, null, null);

    [Layout] void OnClosedClick() => _onClosedClick?.Invoke();

    void SetShown(bool shown)
    {
        face!.Object.Active = closed.Active = shown;
        tapEffect.Enabled = false;
        _frame = Idle;
    }

    void Highlight(bool clickable, float light)
    {
        SetClickable(clickable);
        face!.RendererColor = new Color(light, light, light, face.RendererColor.A);
    }
}
