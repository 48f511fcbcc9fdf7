namespace Halvo;

/// <summary>A standard button whose label follows from the value it stands for.</summary>
public abstract class SelectableGenericButtonBase<T> : SelectableButtonBase<GenericButton, T>
{
    public abstract string GetDisplayString();

    protected override void OnCreate()
    {
        base.OnCreate();
        targetButton.text = GetDisplayString();
    }
}
