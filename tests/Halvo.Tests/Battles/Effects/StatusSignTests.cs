using System.Collections.Generic;
using System.Linq;
using Xunit;
using static Halvo.BattleStatusSigns;

namespace Halvo.Tests.Battles;

public sealed class StatusSignTests
{
    readonly Dictionary<BattleEffectGroup, Kind> begun = [];
    readonly BattleStatusSigns signs;

    public StatusSignTests() => signs = new BattleStatusSigns(kind =>
    {
        var sign = new BattleEffectGroup();
        begun.Add(sign, kind);
        return sign;
    });

    IEnumerable<Kind> Seen => begun.Where(one => !one.Key.IsOver).Select(one => one.Value);

    /// <summary>A body with more than three signs on it tells nothing.</summary>
    [Fact]
    public void OnlyTheThreeNewestAreSeen()
    {
        foreach (var kind in new[] { Kind.Poison, Kind.Burn, Kind.Sealed, Kind.Guarded, Kind.Poison }) signs.Set(kind, true);
        Assert.Equal([Kind.Burn, Kind.Sealed, Kind.Guarded], Seen);
        signs.Set(Kind.Sealed, false);
        Assert.Equal([Kind.Burn, Kind.Guarded, Kind.Poison], Seen);
        signs.Clear();
        Assert.Empty(Seen);
    }
}
