using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the fire would make of a piece of gear with some others in it. The server decides in the end.</summary>
/// <param name="exp">The points that the materials bring.</param>
/// <param name="price">In coins.</param>
/// <param name="afterLevel">Never above what the grade allows.</param>
public readonly record struct GearForecast(int exp, long price, int afterLevel)
{
    public static GearForecast CalcExp(UserBattleItemData gear, IEnumerable<UserBattleItemData> materials)
    {
        var (exp, price) = (0, 0L);
        foreach (var grade in materials.Select(static item => item.GetBattleItemGradeMasterData()))
        {
            exp += grade?.enhanceGainingExp ?? 0;
            price += grade?.enhanceRequiredCoin ?? 0;
        }
        var kind = gear.battleItemData!;
        var (level, max) = (gear.level, kind.GetMaxLevel());
        while (level < max && gear.levelExperiencePoint + exp >= kind.GetExperiencePointsNeededAtLevel(level + 1)) level++;
        return new(exp, price, level);
    }

    /// <summary>The effects of the three places at a higher level; null where nothing changes on the way there.</summary>
    public static int?[] FindEffects(UserBattleItemData gear, int level)
    {
        var found = new int?[3];
        if (gear.battleItemPassiveEffectSetId is not { } set) return found;
        foreach (var step in BattleItemPassiveEffectSetData.Get(set).Where(step => step.battleItemLevel > gear.level && step.battleItemLevel <= level).Reverse())
            for (var i = 0; i < found.Length; i++) found[i] = step.GetPassiveEffectLevelMasterId(i + 1) ?? found[i];
        return found;
    }
}
