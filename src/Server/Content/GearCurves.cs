using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>How gear grows with its level.</summary>
sealed class GearCurves(ClientDataJsonResponse document)
{
    readonly Dictionary<(int, int), int> experience = Points(document.battleItemLevelGrowthValues);
    readonly Dictionary<(int, int), int> added = Points(document.battleItemParamGrowthValues);
    readonly List<List<BattleItemPassiveEffectSetData>> sets =
        document.battleItemPassiveEffectSets.GroupBy(row => row.setId).Select(set => set.OrderByDescending(row => row.battleItemLevel).ToList()).ToList();

    public int Power(BattleItemData kind, int level) => kind.power + added.GetValueOrDefault((kind.powerGrowthTypeId, level));
    public int Technique(BattleItemData kind, int level) => kind.technique + added.GetValueOrDefault((kind.techniqueGrowthTypeId, level));
    public int Defense(BattleItemData kind, int level) => kind.defense + added.GetValueOrDefault((kind.defenseGrowthTypeId, level));

    /// <summary>The total experience at which the level is reached; null when the curve ends below it.</summary>
    public int? Needed(BattleItemData kind, int level) => experience.TryGetValue((kind.levelGrowthTypeId, level), out var total) ? total : null;

    /// <summary>The set of passive effects that a piece was made with.</summary>
    public int? SetOf(BattleItemData kind, long gearId) => kind.passiveEffectSlotNum > 0 && sets.Count > 0 ? Set(gearId)[0].setId : null;

    /// <summary>Null: there is no such slot; 0: it is still locked.</summary>
    public int? Passive(BattleItemData kind, long gearId, int level, int slot)
    {
        if (slot > kind.passiveEffectSlotNum || sets.Count == 0) return null;
        return Set(gearId).Where(row => row.battleItemLevel <= level).Select(row => slot switch
        {
            1 => row.passiveEffectLevelMasterId1,
            2 => row.passiveEffectLevelMasterId2,
            _ => row.passiveEffectLevelMasterId3,
        }).FirstOrDefault(id => id != null) ?? 0;
    }

    List<BattleItemPassiveEffectSetData> Set(long gearId) => sets[(int)(gearId % sets.Count)];

    static Dictionary<(int, int), int> Points(IEnumerable<GrowthTypeValue> rows) => rows.ToDictionary(row => (row.growthTypeId, row.level), row => row.value);
}
