using Engine;

namespace Halvo;

/// <summary>A button that every tap switches on or off.</summary>
public class CheckBox : ButtonBase
{
    [Layout] Image? unCheckImage = null;
    [Layout] Image? checkedImage = null;
    [Layout("text")] AutoNarrowText? label = null;

    bool isOn;

    /// <summary>What the box stands for, beside its words or instead of them.</summary>
    [Layout] public Image? picture { get; private set; }

    public AutoNarrowText? text => label;

    [Layout]
    public bool isChecked
    {
        get => isOn;
        set
        {
            isOn = value;
            UpdateCheckedStatus();
        }
    }

    [Layout] public void OnClickCheckBox() => isChecked = !isChecked;

    public virtual void UpdateCheckedStatus()
    {
        if (unCheckImage != null) unCheckImage.Object.Active = !isChecked;
        if (checkedImage != null) checkedImage.Object.Active = isChecked;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        UpdateCheckedStatus();
        onClick.Add(OnClickCheckBox);
    }
}
