using Engine;

namespace Halvo;

/// <summary>Stands beside a button and gives it a value: a tap on a button that can be used chooses it.</summary>
public abstract class SelectableButtonBase<T, U> : BaseScript, IPointerClick where T : ButtonBase
{
    [Layout] protected T targetButton = null!;
    [Layout] U value = default!;

    public U selectedValue => value;

    public virtual void OnPointerClick(Pointer pointer)
    {
        if (targetButton.isInteractable) OnClickButton(pointer);
    }

    public abstract void OnClickButton(Pointer pointer);
}
