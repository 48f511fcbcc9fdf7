/*
 * Sets a count on the digits, or switches to the release picture when the count is below 1, before
 * the inherited word animation of BattleFlyingText starts.
 */
using Engine;

namespace Halvo;

/// <summary>How often something still works, or that it is over.</summary>
public sealed class BattleFlyingCounter : BattleFlyingText
{
    [Layout] SceneObject countLine = null!;
    [Layout] SceneObject releaseTextImage = null!;
    [Layout] HalvoDigitController digitController = null!;

    public override void Play(BattleFlyingObjectData data)
    {
        var count = ((BattleFlyingCounterData)data).count;
        digitController.number = count;
        (countLine.Active, releaseTextImage.Active) = (count >= 1, count < 1);
        base.Play(data);
    }
}
