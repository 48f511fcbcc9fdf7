using Engine;

namespace Halvo;

/// <summary>A check box that lies under a cover while it is off.</summary>
public class CoverdCheckBox : CheckBox
{
    [Layout] Image? coverImage = null;

    public override void UpdateCheckedStatus()
    {
        base.UpdateCheckedStatus();
        if (coverImage != null) coverImage.Object.Active = !isChecked;
    }
}
