using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>Where an effect sends its target.</summary>
public partial class SkillActionEffectData
{
    public IEnumerable<int> EnumerateInvolvedCell()
    {
        if (TryGetDraw(out var x, out var y))
            yield return BattleUtil.MakeCellId(x, y);
        if (TryGetKnockBack(out x, out y))
            yield return BattleUtil.MakeCellId(x, y);
    }

    public void UpdateCharacterToCellMap(Dictionary<long, int> map, long performerId)
    {
        if (TryGetDraw(out var x, out var y) || TryGetKnockBack(out x, out y))
            map[toBattleCharacterId] = BattleUtil.MakeCellId(x, y);
        if (isPositionSwapped == true)
            (map[performerId], map[toBattleCharacterId]) = (map[toBattleCharacterId], map[performerId]);
    }

    /// <summary>Also a nullified push counts; who is knocked out leaves the board.</summary>
    public bool ContainsPositionChange() =>
        drawTo is not null || knockbackTo is not null || isPositionSwapped == true || isKnockedOut == true;

    public bool TryGetDraw(out int x, out int y) => TryGet(drawTo, out x, out y);

    public bool TryGetKnockBack(out int x, out int y) => TryGet(knockbackTo, out x, out y);

    private static bool TryGet(SkillActionEffectMoveToData? destination, out int x, out int y)
    {
        var isReached = destination is { x: not null, y: not null } and not { nullified: true };
        (x, y) = isReached ? (destination!.x!.Value, destination.y!.Value) : (BattleUtil.UnsetCell, BattleUtil.UnsetCell);
        return isReached;
    }
}
