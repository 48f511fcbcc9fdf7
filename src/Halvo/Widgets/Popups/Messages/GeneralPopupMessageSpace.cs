/*
 * Leaves a gap in a popup's text column, as high as the parameter, which must be a boxed float.
 */
namespace Halvo;

public sealed class GeneralPopupMessageSpace : GeneralPopupMessageBase
{
    public override void Setup(string text, object? popupParam) => Rect.SetSizeDeltaY((float)popupParam!);
}
