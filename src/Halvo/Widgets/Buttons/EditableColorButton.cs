using Engine;

namespace Halvo;

/// <summary>A button with tints of its own for both states.</summary>
public class EditableColorButton : ButtonBase
{
    [Layout] Color interactableColor = Color.White;
    [Layout] Color uninteractableColor = new(0.5f, 0.5f, 0.5f);

    protected override (Color Usable, Color Unusable) Tints => (interactableColor, uninteractableColor);
}
