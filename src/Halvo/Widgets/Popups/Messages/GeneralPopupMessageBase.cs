using Engine;

namespace Halvo;

/// <summary>A block of a popup's text column.</summary>
public abstract class GeneralPopupMessageBase : BaseScript, IUiComponent
{
    public abstract void Setup(string text, object? popupParam);

    public virtual void SetWidth(float width) => Rect.SetSizeDeltaX(width);
}
