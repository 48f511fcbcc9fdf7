using System.Collections;
using Engine;

namespace Halvo;

/// <summary>Points that are counted up one by one.</summary>
public sealed class BattleAPDigitController : HalvoDigitController
{
    const float Interval = 0.03f;

    int _currentAp;

    public void SetAp(int ap) => number = _currentAp = ap;

    public void RecoverApTo(int toAp)
    {
        StartRoutine(CoRecover(_currentAp, toAp));
        _currentAp = toAp;
    }

    IEnumerator CoRecover(int shown, int toAp)
    {
        while (++shown <= toAp)
        {
            number = shown;
            yield return new WaitSeconds(Interval);
        }
    }
}
