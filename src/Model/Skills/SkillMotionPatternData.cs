/*
 * Serves the movement settings of a skill from the JSON text in data. The text is parsed once into
 * a dictionary, from which properties take single values at each access, with a fallback for
 * missing keys. Motion maps are joined from parallel lists of keys and names and then kept. The
 * settings for blows are texts inside performerMotionParam and are parsed again when read.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Engine;
using Halvo.Util;

namespace Halvo.Models.Data;

/// <summary>How the characters of a skill move. The row's text is read when something of it is first needed.</summary>
public class SkillMotionPatternData : MasterRow<SkillMotionPatternData>
{
    public string data { get; set; }

    /// <summary>
    /// These three are keys within performerMotionParam, not at the top level of the row's text.
    /// </summary>
    public const string IMPACT_TYPE = "m1ImpactFrameType";
    public const string IMPACT_INTERVAL = "m1ImpactInterval";
    public const string IMPACT_MINIMUM_COUNT = "m1ImpactMinCount";

    private const string ImpactMotionKey = "attack_impact";

    private Dictionary<string, object?>? _read;
    private Dictionary<string, string>? _performerMotionMap;
    private Dictionary<string, string>? _performerMotionParam;
    private Dictionary<string, string>? _targetMotionMap;

    public SkillMotionPatternType motionPattern => (SkillMotionPatternType)MiniJsonUtil.GetInt(Read, "motionPattern", 0);
    public IReadOnlyDictionary<string, string> performerMotionMap => _performerMotionMap ??= Pairs("performerMotionKeys", "performerMotionNames");
    public IReadOnlyDictionary<string, string> targetMotionMap => _targetMotionMap ??= Pairs("targetMotionKeys", "targetMotionNames");
    /// <summary>
    /// Null values become empty text, which then fails to parse, so the blow settings treat them as
    /// unreadable and not as missing.
    /// </summary>
    public IReadOnlyDictionary<string, string> performerMotionParam =>
        _performerMotionParam ??= (MiniJsonUtil.GetDictionary<string>(Read, "performerMotionParam") ?? []).ToDictionary(pair => pair.Key, pair => pair.Value ?? "");

    /// <summary>
    /// A square offset in either direction overrides the stored style. The small tolerance keeps
    /// rounding noise from counting as a move.
    /// </summary>
    public SkillMotionPerformerMoveStyle performerMoveStyle => Math.Abs(performerMoveSquare) > 1e-6f
        ? SkillMotionPerformerMoveStyle.MoveToSquare
        : (SkillMotionPerformerMoveStyle)MiniJsonUtil.GetInt(Read, "performerMoveStyle", 1);
    public SkillMotionPerformerMoveWay performerMoveWay => (SkillMotionPerformerMoveWay)MiniJsonUtil.GetInt(Read, "performerMoveWay", 1);
    public float performerMoveSquare => Number("performerMoveSquare", 0);
    public float performerMoveDelay => Number("performerMoveDelay", 0);
    public float performerMoveDuration => Number("performerMoveDuration", 0.2f);

    /// <summary>Seconds between blows.</summary>
    public float impactInterval => !performerMotionParam.TryGetValue(IMPACT_INTERVAL, out var text) ? 0
        : float.TryParse(text, CultureInfo.InvariantCulture, out var interval) ? interval : 0.2f;

    /// <summary>
    /// Missing and unreadable differ: without the parameter the count is 0, while a text such as
    /// "1.5", which is no whole number, gives 1.
    /// </summary>
    public int impactMinimumCount => !performerMotionParam.TryGetValue(IMPACT_MINIMUM_COUNT, out var text) ? 0
        : int.TryParse(text, CultureInfo.InvariantCulture, out var count) ? count : 1;

    public SkillMotionImpactFrameType impactType
    {
        get
        {
            // A whole number in the parameter wins over the pattern, even if the enum has no
            // member for it.
            if (performerMotionParam.TryGetValue(IMPACT_TYPE, out var text) && int.TryParse(text, CultureInfo.InvariantCulture, out var type))
                return (SkillMotionImpactFrameType)type;
            // Without a readable parameter the pattern decides: Simultaneous and Tackle land their
            // blows together, and other patterns space them by interval.
            return motionPattern is SkillMotionPatternType.Simultaneous or SkillMotionPatternType.Tackle
                ? SkillMotionImpactFrameType.Simultaneous
                : SkillMotionImpactFrameType.ByInterval;
        }
    }

    /// <summary>
    /// The row's own name for the impact motion goes before the common one.
    /// </summary>
    public string GetImpactMotionName() =>
        performerMotionMap.TryGetValue(ImpactMotionKey, out var name) ? name : AnimationMapper.commonMapper[ImpactMotionKey];

    /// <summary>
    /// Text that holds something other than a JSON object, such as a list, gives an empty
    /// dictionary, so the settings take their fallbacks.
    /// </summary>
    private Dictionary<string, object?> Read => _read ??= JsonValue.Parse(data) as Dictionary<string, object?> ?? [];

    /// <summary>Only numbers written with a point count.</summary>
    private float Number(string key, float fallback) => (float)MiniJsonUtil.Get<double>(Read, key, fallback);

    private Dictionary<string, string> Pairs(string keys, string names)
    {
        var pairs = new Dictionary<string, string>();
        // Keys and names are matched by position and Zip stops at the shorter list, so 3 keys with
        // 2 names give 2 pairs. Assigning by index lets a repeated key take its last name, where
        // Add would throw.
        foreach (var (key, name) in (MiniJsonUtil.GetList<string>(Read, keys) ?? []).Zip(MiniJsonUtil.GetList<string>(Read, names) ?? []))
            pairs[key!] = name!;
        return pairs;
    }
}
