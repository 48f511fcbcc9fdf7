using System;
using Engine;

namespace Halvo;

/// <summary>Catches taps anywhere on the screen while somebody waits for one.</summary>
public sealed class BattleScreenTapDetector : Component, IUiComponent, IPointerClick
{
    [Layout] RaycastTarget2D raycastTarget = null!;

    Action? _onTap;

    public void Setup() => Disable();

    public void Enable(Action onTap) => (_onTap, raycastTarget.Enabled) = (onTap, true);

    public void Disable() => (_onTap, raycastTarget.Enabled) = (null, false);

    public void OnPointerClick(Pointer pointer) => _onTap?.Invoke();
}
