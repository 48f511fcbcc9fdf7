using System;
using System.Numerics;
using Engine;

namespace Halvo;

public sealed partial class BattleAutoTypeButton : Component, IUiComponent, IFocusable, IDisposable
{
    [Layout] Sprite? manualSprite = null;
    [Layout] Sprite? autoSprite = null;
    [Layout] Image buttonImage = null!;
    [Layout] ButtonBase button = null!;

    BattleTopInfoPve? topInfo;

    public bool isAutoEnabled { get; private set; }

    public bool isFocusable => button.isInteractable;

    public void Setup(BattleTopInfoPve topInfo, bool isAutoEnabled)
    {
        (this.topInfo, this.isAutoEnabled) = (topInfo, isAutoEnabled);
        UpdateSprite();
    }

    [Layout]
    public void OnClick()
    {
        isAutoEnabled = !isAutoEnabled;
        UpdateSprite();
        topInfo?.OnAutoButtonClick();
    }

    public void SetClickable(bool clickable) => button.SetInteractable(clickable);

    public float GetFocusDiameter() => Math.Max(200, Rect.Width);

    public Vector3 GetFocusCenter() => MathUtil.GetCenterWorldPosition(Rect);

    public Vector2 GetScreenPoint() => BattleScreenPoint.Of(Rect, 1, 0);

    public void OnHighlight() => SetClickable(true);

    public void OnUnhighlight() => SetClickable(false);

    public void Dispose() => topInfo = null;

    void UpdateSprite() => buttonImage.Sprite = isAutoEnabled ? autoSprite : manualSprite;
}
