using Engine;

namespace Halvo;

/// <summary>A button without sound, movement or long press.</summary>
public class ButtonBase : BaseScript, IPointerClick
{
    [Layout] public EventHook onClick { get; set; } = new();

    [Layout] public bool isInteractable { get; set; } = true;

    public virtual void SetInteractable(bool interactable) => isInteractable = interactable;

    public void OnPointerClick(Pointer pointer)
    {
        if (isInteractable) onClick.Raise();
    }
}
