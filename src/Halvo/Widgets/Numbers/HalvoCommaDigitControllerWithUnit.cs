using Engine;

namespace Halvo;

/// <summary>A number that ends with the picture of a unit.</summary>
public class HalvoCommaDigitControllerWithUnit : HalvoCommaDigitController
{
    [Layout] Image unit = null!;

    protected override void ApplyNumber()
    {
        base.ApplyNumber();
        unit.Object.MoveToFront();
    }
}
