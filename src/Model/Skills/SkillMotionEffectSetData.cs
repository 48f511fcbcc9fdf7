/*
 * Resolves set ids to effect series, either for all the given sets or for one picked at random.
 */
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

/// <summary>Series that are shown together.</summary>
public class SkillMotionEffectSetData : MasterRowLong<SkillMotionEffectSetData>
{
    public int setId { get; set; }
    public List<int> motionEffectSeriesIds { get; set; }

    /// <summary>
    /// Hands out the row's own list, so a caller that changes it changes the table.
    /// </summary>
    public static List<int>? EnumerateMotionEffectIds(int setId) =>
        MasterData.skillmotioneffectsets.FirstOrDefault(row => row.setId == setId)?.motionEffectSeriesIds;

    /// <summary>
    /// Unknown sets are skipped, and a series that stands in two of the sets comes twice.
    /// </summary>
    public static IEnumerable<int> EnumerateAllMotionEffectIds(List<int>? setIds) =>
        (setIds ?? []).SelectMany(id => EnumerateMotionEffectIds(id) ?? []);

    /// <summary>The series of one of the sets.</summary>
    public static IEnumerable<int>? EnumerateRandomMotionEffectIds(List<int>? setIds) =>
        setIds is { Count: > 0 } ? EnumerateMotionEffectIds(MathUtil.SelectRandom(setIds)) : null;
}
