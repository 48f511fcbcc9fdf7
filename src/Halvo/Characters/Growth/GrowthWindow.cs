using Engine;

namespace Halvo;

/// <summary>A window over the map, with its shade.</summary>
public abstract class GrowthWindow : BaseScript
{
    [Layout] PopupCommonEffect popupEffect = null!;
    [Layout] protected GrowthTreeController controller = null!;

    public bool isOpen => popupEffect.isOpen;

    public void Hide() => Object.Active = false;

    [Layout]
    public void Close()
    {
        if (isOpen) popupEffect.Close().OnComplete(Hide);
    }

    protected void Unfold()
    {
        Object.Active = true;
        popupEffect.Open();
    }
}
