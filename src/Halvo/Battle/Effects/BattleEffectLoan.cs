using Engine;

namespace Halvo;

/// <summary>
/// One use of a lent effect, for those who end it later. Ends nothing once the effect has ended by itself, when somebody else may have it.
/// </summary>
public readonly struct BattleEffectLoan(BattleEffectBase effect)
{
    readonly int number = effect.loanNumber;

    public BattleEffectBase Effect => effect;

    public bool IsOver => effect.IsGone() || effect.loanNumber != number || effect.onCompleted == null;

    public void Return()
    {
        if (!IsOver) effect.Return();
    }
}
