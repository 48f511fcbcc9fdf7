/*
 * Finds the effects of a battle situation by matching its number with situationId and expanding
 * the row's series through SkillMotionEffectData. The results are kept per situation until
 * MasterData.Replaced clears them.
 */
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

/// <summary>What is shown at a recurring moment of battles.</summary>
public class SkillMotionCommonEffectData : MasterRowLong<SkillMotionCommonEffectData>
{
    public List<int> motionEffectSeriesIds { get; set; }
    public int situationId { get; set; }

    private static readonly Dictionary<SkillMotionCommonEffectSituation, List<BattleSkillEffectData>> _commonEffectsDictionary = [];

    /// <summary>
    /// The handler is bound to this one dictionary, so the dictionary must be cleared and not
    /// exchanged for a new one.
    /// </summary>
    static SkillMotionCommonEffectData() => MasterData.Replaced += _commonEffectsDictionary.Clear;

    public static SkillMotionCommonEffectData? Get(SkillMotionCommonEffectSituation situation)
    {
        var row = MasterData.skillmotioncommoneffects.FirstOrDefault(row => row.situationId == (int)situation);
        if (row is null)
            Debug.LogError($"{situation}: シチュエーションにあうエフェクトが存在しません");
        return row;
    }

    public static List<BattleSkillEffectData> GetSkillEffects(SkillMotionCommonEffectSituation situation)
    {
        // A situation without a row gives an empty list that is kept as well, so repeated calls do
        // not log the error again.
        if (!_commonEffectsDictionary.TryGetValue(situation, out var effects))
            _commonEffectsDictionary[situation] = effects =
                SkillMotionEffectData.EnumerateBySeriesId(Get(situation)?.motionEffectSeriesIds).Select(row => row.skillEffectData).ToList();
        return effects;
    }
}
