using Engine;

namespace Halvo;

public class GenericButton : ButtonBase
{
    [Layout] Image? imageComponent = null;
    [Layout] Text? textComponent = null;

    public string? text
    {
        get => textComponent?.Value;
        set
        {
            if (textComponent != null) textComponent.Value = value ?? "";
        }
    }

    public Image? Picture => imageComponent;
}
