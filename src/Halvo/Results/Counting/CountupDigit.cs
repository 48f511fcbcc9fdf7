/*
 * Hands each value of the counting run in CountupNumber to a HalvoDigitController.
 */
using Engine;

namespace Halvo;

/// <summary>Counts in digit pictures.</summary>
public sealed class CountupDigit : CountupNumber
{
    [Layout("value")] HalvoDigitController _value = null!;

    protected override void Draw(long value) => _value.number = value;
}
