using Engine;

namespace Halvo;

/// <summary>Points come in.</summary>
public sealed class BattleApGainAeAnimation : AfterEffectsAnimation
{
    [Layout] HalvoDigitController beforeNumber = null!;
    [Layout] HalvoDigitController afterNumber = null!;
    [Layout] HalvoDigitController plusNumber = null!;
    [Layout] UiRect plusLayout = null!;
    [Layout] Graphic revengeBonus = null!;

    public void SetNumber(int before, int after, bool isRevengeBonus)
    {
        (beforeNumber.number, afterNumber.number, plusNumber.number) = (before, after, after - before);
        plusLayout.AnchoredPosition = new(after - before >= 10 ? -20 : 0, 0);
        revengeBonus.Object.Active = isRevengeBonus;
    }

    public void ShowNumber(int num)
    {
        afterNumber.number = num;
        Play("result");
    }
}
