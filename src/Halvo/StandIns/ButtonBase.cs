using Engine;

namespace Halvo;

/// <summary>A button that only code can press.</summary>
public class ButtonBase : BaseScript
{
    [Layout] public EventHook onClick { get; set; } = new();

    [Layout] public bool isInteractable { get; set; } = true;

    public virtual void SetInteractable(bool interactable) => isInteractable = interactable;

    public void Click()
    {
        if (isInteractable) onClick.Raise();
    }
}
