using Engine;

namespace Halvo;

/// <summary>A check box with a further picture, and a label that changes its colour, while it is on.</summary>
public class EffectedCheckBox : CheckBox
{
    [Layout] Image? effectImage = null;
    [Layout] bool enableTextColorChanging = true;

    public override void UpdateCheckedStatus()
    {
        base.UpdateCheckedStatus();
        if (effectImage != null) effectImage.Object.Active = isChecked;
        if (enableTextColorChanging && text != null) text.Color = isChecked ? Const.HalvoWhite : Const.HalvoBlack;
    }
}
