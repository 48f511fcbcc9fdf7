/*
 * Groups the effect rows by series for quick lookup and parses a row's JSON text when its effect
 * is first needed. The grouping is built on demand and dropped when the master data is replaced.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo.Models.Data;

/// <summary>One picture or sound of a performance. A series shows its highest level first.</summary>
public class SkillMotionEffectData : MasterRowLong<SkillMotionEffectData>
{
    public int motionEffectSeriesId { get; set; }
    public int level { get; set; }
    public string data { get; set; }

    private static ILookup<int, SkillMotionEffectData>? _bySeriesId;

    private BattleSkillEffectData? _skillEffectData;

    static SkillMotionEffectData() => MasterData.Replaced += () => _bySeriesId = null;

    public BattleSkillEffectData skillEffectData => _skillEffectData ??= new BattleSkillEffectData(Json.Read<BattleSkillEffectDataInternal>(data)!);

    public static IEnumerable<SkillMotionEffectData> EnumerateBySeriesId(IEnumerable<int>? motionEffectSeriesIds)
    {
        if (_bySeriesId is null)
            PrepareForEnumerateBySeriesId();
        // Unknown series add nothing, and a null argument gives an empty result. The lookup is
        // read during enumeration, so list the result at once, as the GetSkillEffects methods do.
        return (motionEffectSeriesIds ?? []).SelectMany(id => _bySeriesId![id]);
    }

    /// <summary>
    /// Sorting must come before grouping, because a lookup keeps the source order within its
    /// groups.
    /// </summary>
    public static void PrepareForEnumerateBySeriesId() => _bySeriesId =
        MasterData.skillmotioneffects.OrderByDescending(row => row.level).ToLookup(row => row.motionEffectSeriesId);
}
