using Engine;

namespace Halvo;

/// <summary>A button with a label and a picture, which may have a second picture for "chosen".</summary>
public class GenericButton : ButtonBase
{
    [Layout] Image? imageComponent = null;
    [Layout] Text? textComponent = null;
    [Layout] Sprite? normalSprite = null;
    [Layout] Sprite? highlightSprite = null;

    public enum GenericButtonStyle
    {
        RedLarge = 0,
        RedMedium = 1,
        PurpleLarge = 2,
        PurpleMedium = 3,
        YellowSmall = 4,
        YellowSS = 5,
    }

    public enum GenericButtonColor
    {
        Red = 0,
        Purple = 1,
        Yellow = 2,
    }

    public enum GenericButtonSize
    {
        Large = 0,
        Medium = 1,
        Small = 2,
        SS = 3,
    }

    /// <summary>Written in layouts; the pictures follow from <see cref="PlateButton"/>.</summary>
    [Layout] public GenericButtonStyle style { get; set; } = GenericButtonStyle.RedMedium;

    public bool isHighlighted { get; private set; }

    /// <summary>Null for a button without a label.</summary>
    [Layout]
    public virtual string? text
    {
        get => textComponent?.Value;
        set
        {
            if (textComponent != null) textComponent.Value = value ?? "";
        }
    }

    public float fontSize
    {
        set
        {
            if (textComponent != null) textComponent.Size = value;
        }
    }

    public Color textColor
    {
        set
        {
            if (textComponent != null) textComponent.Color = value;
        }
    }

    protected Image? Picture => imageComponent;

    protected Text? Label => textComponent;

    public virtual void SetHighlighted(bool highlighted)
    {
        isHighlighted = highlighted;
        if (imageComponent != null) imageComponent.Sprite = highlighted && highlightSprite != null ? highlightSprite : normalSprite;
    }
}
