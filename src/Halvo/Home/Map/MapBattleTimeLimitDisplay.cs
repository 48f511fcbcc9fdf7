using System;
using Engine;

namespace Halvo;

/// <summary>How long the war goes on, among flames.</summary>
public sealed class MapBattleTimeLimitDisplay : AfterEffectsAnimation
{
    const int LongestMinutes = 999;

    [Layout] HalvoDigitController? number = null;

    public void SetMinutes(int minutes)
    {
        if (number != null && number.number != minutes) number.number = Math.Min(minutes, LongestMinutes);
    }
}
