using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

/// <summary>The text that flies up for a status effect, and what is seen and heard with it.</summary>
public class SkillEffectTypeMasterData : MasterRow<SkillEffectTypeMasterData>
{
    public BattleCharacter.SkillEffectType type { get; set; }
    public string flyText { get; set; }
    public bool iconIsHiddenForAll { get; set; }
    public bool iconIsHiddenForEnemy { get; set; }
    public List<int> motionEffectSeriesIds { get; set; }

    private static readonly Dictionary<BattleCharacter.SkillEffectType, List<BattleSkillEffectData>> _skillEffectsDictionary = [];

    static SkillEffectTypeMasterData() => MasterData.Replaced += _skillEffectsDictionary.Clear;

    /// <summary>What is shown when a character gets the effect; null when the tables do not know it.</summary>
    public static List<BattleSkillEffectData>? GetSkillEffects(BattleCharacter.SkillEffectType effectType)
    {
        if (!_skillEffectsDictionary.TryGetValue(effectType, out var effects) && FindByEffectType(effectType) is { } row)
            _skillEffectsDictionary[effectType] = effects =
                SkillMotionEffectData.EnumerateBySeriesId(row.motionEffectSeriesIds).Select(effect => effect.skillEffectData).ToList();
        return effects;
    }

    public static SkillEffectTypeMasterData? FindByEffectType(BattleCharacter.SkillEffectType effectType)
    {
        foreach (var row in MasterData.skilleffecttypemasters)
            if (row.type == effectType)
                return row;
        return null;
    }

    /// <summary>Removing effects has no text of its own.</summary>
    public static string? FindText(BattleCharacter.SkillEffectType effectType) =>
        effectType is BattleCharacter.SkillEffectType.NeutralizeAll or BattleCharacter.SkillEffectType.NeutralizePositive
            or BattleCharacter.SkillEffectType.NeutralizeNegative
            ? null
            : FindByEffectType(effectType)?.flyText;

    /// <summary>The row's text has two lines: for who gains the action points, and for who loses them.</summary>
    public static bool FindTextForAbAbsorb(int apAmount, out string? increase, out string? decrease)
    {
        (increase, decrease) = (null, null);
        var text = FindText(BattleCharacter.SkillEffectType.ApAbsorb);
        if (string.IsNullOrEmpty(text))
            return false;
        var lines = text.Split('\n');
        increase = string.Format(lines[0], apAmount);
        decrease = string.Format(lines[^1], apAmount);
        return true;
    }
}
