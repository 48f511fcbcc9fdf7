using Engine;

namespace Halvo;

/// <summary>Gives way only if the button beside it can be used.</summary>
public class GenericButtonEffect : CommonButtonEffect
{
    ButtonBase? targetButton;

    public override void OnPointerDown(Pointer pointer)
    {
        if (targetButton is { isInteractable: true }) base.OnPointerDown(pointer);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        targetButton = FindButton();
    }
}
