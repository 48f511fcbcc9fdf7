using System;
using System.Numerics;
using Engine;

namespace Halvo;

public sealed partial class BattleEndTurnButton : Component, IUiComponent, IPointerClick, IPerFrameUpdatableComponent, IFocusable
{
    [Layout("base")] Graphic face = null!;

    Action? onClick;

    public bool hideAutomatically { get; set; } = true;

    public SceneObject sceneObject => Object;

    public bool IsDisposed { get; private set; }

    public bool isFocusable => face.Object.Active && face.Touchable;

    public void Setup(Action onClick)
    {
        this.onClick = onClick;
        Hide();
    }

    public void Show() => face.Object.Active = true;

    public void Hide() => face.Object.Active = false;

    public void SetClickable(bool clickable) => face.Touchable = clickable;

    public void OnPointerClick(Pointer pointer) => onClick?.Invoke();

    public float GetFocusDiameter() => Math.Max(200, Rect.Width);

    public Vector3 GetFocusCenter() => MathUtil.GetCenterWorldPosition(Rect);

    public Vector2 GetScreenPoint() => BattleScreenPoint.Of(Rect, 0, 0);

    public void OnHighlight() => SetClickable(true);

    public void OnUnhighlight() => SetClickable(false);

    public void UpdatePerFrame(float deltaTime) { }

    public void Dispose() => IsDisposed = true;
}
