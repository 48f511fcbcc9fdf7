using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.ContentBuilder;

/// <summary>The table "effects": every word that skills are made of, with its label and its texts.</summary>
public sealed class EffectWords
{
    readonly Dictionary<string, EffectWord> words = [];

    public EffectWord this[string word, SourceLine line] =>
        words.GetValueOrDefault(word) ?? throw line.Fault($"\"{word}\" is no effect; they stand in effects.txt");

    /// <summary>Columns: word, status, label, prefix, postfix, icon, flying text, series, sentence.</summary>
    public void Read(Draft draft, SourceLine table)
    {
        foreach (var line in table.Below.Skip(1))
        {
            if (line.Content.Split('|', StringSplitOptions.TrimEntries) is not
                [var word, var status, var label, var prefix, var postfix, var icon, var flyText, var series, var sentence])
                throw line.Fault("an effect has nine cells");
            var type = status.Length > 0 ? Parse<BattleCharacter.SkillEffectType>(status, line) : (BattleCharacter.SkillEffectType?)null;
            int? AddLabel(Skill.ValueType valueType) => label.Length > 0 ? EffectWords.AddLabel(draft, valueType, label, prefix, postfix, icon, line) : null;
            var labelId = AddLabel(word switch { "attack" => Skill.ValueType.Power, "heal" => Skill.ValueType.Heal, _ => Skill.ValueType.None });
            var techniqueLabelId = word == "attack" ? AddLabel(Skill.ValueType.Technique) : null;
            if (type is { } known)
                draft.Add(draft.Document.skillEffectTypeMasters, new SkillEffectTypeMasterData
                {
                    id = draft.Document.skillEffectTypeMasters.Count + 1,
                    type = known,
                    flyText = SourceLine.Unescape(flyText),
                    motionEffectSeriesIds = draft.Ids(series, line),
                }, line);
            if (word.Length == 0) continue;
            var effect = new EffectWord(word, type, sentence, labelId, techniqueLabelId);
            if (!effect.DoesSomething) throw line.Fault($"\"{word}\" does nothing: it needs a status here or a rule in {nameof(EffectWord)}");
            if (!words.TryAdd(word, effect)) throw line.Fault($"\"{word}\" stands here twice");
        }
    }

    static int AddLabel(Draft draft, Skill.ValueType valueType, string label, string prefix, string postfix, string icon, SourceLine line)
    {
        var row = new SkillEffectLabelMasterData
        {
            id = draft.Document.skillEffectLabelMasters.Count + 1,
            label = label,
            prefixText = prefix,
            postfixText = postfix,
            skillIconType = icon.Length > 0 ? Parse<Skill.IconType>(icon, line) : Skill.IconType.None,
            skillValueType = valueType,
        };
        row.sortOrder = row.id;
        return draft.Add(draft.Document.skillEffectLabelMasters, row, line).id;
    }

    static T Parse<T>(string text, SourceLine line) where T : struct, Enum =>
        Enum.TryParse(text, out T value) ? value : throw line.Fault($"there is no {typeof(T).Name} \"{text}\"");
}
