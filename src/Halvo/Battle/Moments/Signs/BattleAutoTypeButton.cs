using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Who commands the player's character in a quest: he himself or the computer. The tutorial can insist on the player.</summary>
public sealed class BattleAutoTypeButton : Component, IUiComponent, IFocusable, IDisposable
{
    [Layout] Sprite? manualSprite = null;
    [Layout] Sprite? autoSprite = null;
    [Layout] Sprite? forceManualSprite = null;
    [Layout] Image? buttonImage = null;
    [Layout] ButtonBase button = null!;

    /// <summary>A second tap of a quick finger would take the first one back.</summary>
    const double DoubleTapSeconds = 0.35;

    BattleTopInfoPve? _topInfo;
    double _tappedAt = double.MinValue;
    bool _isForceManualMode;
    bool _isAutoAppearanceEnabled;

    public bool isAutoEnabled => _isAutoAppearanceEnabled && !_isForceManualMode;

    public bool IsDisposed => buttonImage == null;

    public bool isFocusable => button.isInteractable;

    public void Setup(BattleTopInfoPve topInfo, bool isAutoEnabled)
    {
        (_topInfo, _isForceManualMode, _isAutoAppearanceEnabled) = (topInfo, false, isAutoEnabled);
        buttonImage!.Enabled = true;
        UpdateSprite();
    }

    [Layout]
    public void OnClick()
    {
        if (Time.UnscaledNow - _tappedAt < DoubleTapSeconds) return;
        _tappedAt = Time.UnscaledNow;
        Change(_isForceManualMode, !_isAutoAppearanceEnabled);
        if (_isForceManualMode) _topInfo?.OnHeldAutoButtonClick();
    }

    public void EnterForceManualMode() => Change(true, _isAutoAppearanceEnabled);

    public void ExitForceManualMode() => Change(false, false);

    public void SetClickable(bool clickable) => button.SetInteractable(clickable);

    public float GetFocusDiameter() => Math.Max(200, Rect.Width);

    public Vector3 GetFocusCenter() => MathUtil.GetCenterWorldPosition(Rect);

    public Vector2 GetScreenPoint() => BattleScreenPoint.Of(Rect, 1, 0);

    public void OnHighlight() => SetClickable(true);

    public void OnUnhighlight() => SetClickable(false);

    public void Dispose() => (manualSprite, autoSprite, buttonImage, _topInfo) = (null, null, null, null);

    protected override void OnCreate() => buttonImage!.Enabled = false;

    void Change(bool isForceManualMode, bool isAutoAppearanceEnabled)
    {
        (_isForceManualMode, _isAutoAppearanceEnabled) = (isForceManualMode, isAutoAppearanceEnabled);
        // The battle may have ended under the finger.
        if (IsDisposed) return;
        UpdateSprite();
        _topInfo?.OnAutoButtonClick();
    }

    void UpdateSprite() => buttonImage!.Sprite = !_isAutoAppearanceEnabled ? manualSprite : _isForceManualMode ? forceManualSprite : autoSprite;
}
