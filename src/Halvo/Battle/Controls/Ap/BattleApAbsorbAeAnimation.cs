using Engine;

namespace Halvo;

/// <summary>Points are taken away.</summary>
public sealed class BattleApAbsorbAeAnimation : AfterEffectsAnimation
{
    [Layout] HalvoDigitController beforeNumber = null!;
    [Layout] HalvoDigitController afterNumber = null!;

    public void SetNumber(int before, int after) => (beforeNumber.number, afterNumber.number) = (before, after);
}
