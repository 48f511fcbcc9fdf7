using Engine;

namespace Halvo;

/// <summary>Points burn down.</summary>
public sealed class BattleApUseAeAnimation : AfterEffectsAnimation
{
    [Layout] HalvoDigitController beforeNumber = null!;
    [Layout] HalvoDigitController afterNumber = null!;

    public void SetNumber(int before, int after) => (beforeNumber.number, afterNumber.number) = (before, after);

    /// <summary>Without any movement.</summary>
    public void ShowNumber(int num)
    {
        afterNumber.number = num;
        Play("result");
    }
}
