using System;
using Engine;

namespace Halvo;

/// <summary>A window over the map, with its shade.</summary>
public abstract class GrowthWindow : BaseScript
{
    [Layout] PopupCommonEffect popupEffect = null!;
    [Layout] protected GrowthTreeController controller = null!;

    Action? onClosed;

    public bool isOpen => popupEffect.isOpen;

    public void Hide() => Object.Active = false;

    [Layout]
    public void Close()
    {
        if (!isOpen) return;
        popupEffect.Close().OnComplete(() =>
        {
            Hide();
            var next = onClosed;
            onClosed = null;
            next?.Invoke();
        });
    }

    protected void Unfold(Action? onClosed = null)
    {
        this.onClosed = onClosed;
        Object.Active = true;
        popupEffect.Open();
    }
}
