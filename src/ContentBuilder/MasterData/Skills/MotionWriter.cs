using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo.ContentBuilder;

/// <summary>
/// How skills are performed: "pattern 1 punch Sequential attack_impact=punch_normal", "series 11 heal" with the visual
/// effects below, "set 1 hit-light 21", "common SkillCommon 31".
/// </summary>
public static class MotionWriter
{
    const float FramesPerSecond = 30;

    static readonly string[] PerformerKeys = ["attack_impact", "attack_impact_02", "attack_impact_03", "attack_impact_to_self"];
    static readonly string[] TargetKeys = ["damage", "damage_light", "damage_middle", "damage_hard"];

    public static void Pattern(Draft draft, SourceLine source)
    {
        var kind = source.Word(3, "the pattern's kind");
        if (!Enum.TryParse(kind, out SkillMotionPatternType pattern))
            throw source.Fault($"there is no pattern \"{kind}\"");
        var data = new Dictionary<string, object?> { ["motionPattern"] = (int)pattern };
        Motions(source, PerformerKeys, data, "performer");
        Motions(source, TargetKeys, data, "target");
        if (source.Option("interval") is { } interval)
        {
            // The blows of the motion; where it has too few for all targets, one follows another at this distance.
            var timing = source.Option("blows") == "motion" ? SkillMotionImpactFrameType.BySpineEvent : SkillMotionImpactFrameType.ByInterval;
            data["performerMotionParam"] = new Dictionary<string, object?> { ["m1ImpactFrameType"] = ((int)timing).ToString(CultureInfo.InvariantCulture), ["m1ImpactInterval"] = interval };
        }
        if (source.Option("flight")?.Split('-') is { } flight)
        {
            int start = source.ToInt(flight[0]), end = source.ToInt(flight[^1]);
            (data["performerMoveDelay"], data["performerMoveDuration"]) = (start / FramesPerSecond, (end - start) / FramesPerSecond);
        }
        if (source.Option("style") is { } style && Enum.TryParse(style, out SkillMotionPerformerMoveStyle way))
            data["performerMoveStyle"] = (int)way;
        source.CheckOptions();
        var row = new SkillMotionPatternData { id = source.Int(1, "the number"), data = Json.Write(data) };
        draft.Name(source.Word(2, "the name"), row.id, source);
        draft.Add(draft.Document.skillMotionPatterns, row, source);
    }

    /// <summary>Motions that take the place of the usual ones: "damage_middle=damage_low".</summary>
    static void Motions(SourceLine source, string[] keys, Dictionary<string, object?> data, string who)
    {
        var chosen = keys.Select(key => (Key: key, Motion: source.Option(key))).Where(pair => pair.Motion != null).ToList();
        if (chosen.Count == 0) return;
        data[who + "MotionKeys"] = chosen.Select(pair => pair.Key).ToList();
        data[who + "MotionNames"] = chosen.Select(pair => pair.Motion).ToList();
    }

    public static void Series(Draft draft, SourceLine source)
    {
        var series = source.Int(1, "the number");
        draft.Name(source.Word(2, "the name"), series, source);
        var level = source.Below.Count;
        foreach (var line in source.Below)
            draft.Add(draft.Document.skillMotionEffects, new SkillMotionEffectData
            {
                id = draft.Document.skillMotionEffects.Count + 1,
                motionEffectSeriesId = series,
                level = level--,
                data = EffectText.Write(line.Read()),
            }, line);
    }

    public static void Set(Draft draft, SourceLine source)
    {
        var row = new SkillMotionEffectSetData
        {
            id = draft.Document.skillMotionEffectSets.Count + 1,
            setId = source.Int(1, "the number"),
            motionEffectSeriesIds = source.Words.Skip(3).Select(word => draft.Id(word, source)).ToList(),
        };
        draft.Name(source.Word(2, "the name"), row.setId, source);
        draft.Add(draft.Document.skillMotionEffectSets, row, source);
    }

    /// <summary>"picture=trick/whistle" is for the call for help, which fighters show like a skill that nobody has.</summary>
    public static void Common(Draft draft, SourceLine source)
    {
        if (source.Option("picture") is { } picture) draft.Pictures.Add(("skill__all", SkillData.CreateForReinforce().iconName, picture, source));
        var word = source.Word(1, "the situation");
        if (!Enum.TryParse(word, out SkillMotionCommonEffectSituation situation))
            throw source.Fault($"there is no situation \"{word}\"");
        draft.Add(draft.Document.skillMotionCommonEffects, new SkillMotionCommonEffectData
        {
            id = draft.Document.skillMotionCommonEffects.Count + 1,
            situationId = (int)situation,
            motionEffectSeriesIds = source.Words.Skip(2).Select(name => draft.Id(name, source)).ToList(),
        }, source);
    }
}
