/*
 * Selects from the given bonuses those that are open now and have a day with status Acquisition,
 * orders them by falling priority and wraps each for presentation.
 */
using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What this login has brought, the most important first.</summary>
public sealed class LoginBonusListData(List<LoginBonusData> list)
{
    public List<LoginBonusItemData> loginBonusList { get; } = Prepare(list);

    public string ToDebugString() => Json.Write(this, indented: true);

    static List<LoginBonusItemData> Prepare(List<LoginBonusData> list)
    {
        var now = DateTimeUtil.Now;
        // The sort is stable, so bonuses of equal priority keep the order they came in.
        return
        [
            .. list
                .Where(bonus => bonus.IsOpen(now) && bonus.loginBonusCumulativeList.Any(day => day.status == LoginBonus.AcquireStatus.Acquisition))
                .OrderByDescending(bonus => bonus.priority)
                .Select(bonus => new LoginBonusItemData(bonus)),
        ];
    }
}
