/*
 * Shows plain text in a popup; an Align as parameter sets its alignment, anything else, null
 * included, leaves it.
 */
using Engine;

namespace Halvo;

public sealed class GeneralPopupMessageSimple : GeneralPopupMessageBase
{
    [Layout] Text text = null!;

    public override void Setup(string text, object? popupParam)
    {
        this.text.Value = text;
        if (popupParam is Align align) this.text.Align = align;
    }
}
