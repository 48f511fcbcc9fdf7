using System;
using Engine;

namespace Halvo;

/// <summary>
/// Lies over the whole screen and keeps touches away while somebody needs that. It counts: every <see cref="Display"/> needs
/// exactly one <see cref="Hide"/>.
/// </summary>
public class Shield : BaseScript, IPointerClick
{
    [Layout] RaycastTarget2D? blocker = null;

    int displayCounter;

    public event Action? onTapShield;

    public bool isDisplaying => displayCounter > 0;

    public virtual Sequence Display() => displayCounter++ == 0 ? ShowInternal() : new Sequence();

    public virtual Sequence Hide()
    {
        displayCounter--;
        if (displayCounter == 0) return HideInternal();
        if (displayCounter < 0)
        {
            Debug.LogWarning($"displayCounter is negative({displayCounter}): {Object.Name}");
            displayCounter = 0;
        }
        return new Sequence();
    }

    /// <summary>Hides only if somebody has asked for the shield.</summary>
    public virtual bool TryHide()
    {
        if (displayCounter < 1) return false;
        Hide();
        return true;
    }

    /// <summary>Off: touches pass through while the shield is shown.</summary>
    public void SetBlock(bool shouldBlock)
    {
        if (blocker != null) blocker.Touchable = shouldBlock;
    }

    public void OnClick() => onTapShield?.Invoke();

    public void OnPointerClick(Pointer pointer)
    {
        pointer.IsInVain = onTapShield == null;
        OnClick();
    }

    /// <summary>What the first display shows.</summary>
    protected virtual Sequence ShowInternal()
    {
        Object.Active = true;
        return new Sequence();
    }

    /// <summary>What the last hide takes away.</summary>
    protected virtual Sequence HideInternal()
    {
        Object.Active = false;
        return new Sequence();
    }
}
