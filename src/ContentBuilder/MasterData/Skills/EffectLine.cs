using System.Collections.Generic;
using System.Linq;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>One effect line of a skill: "attack power 100 12 hits=3", "self up.power 15 3 turns=2".</summary>
public sealed class EffectLine
{
    public EffectLine(Draft draft, EffectWords words, SourceLine line)
    {
        Source = line;
        OnSelf = line.Kind == "self";
        var at = OnSelf ? 1 : 0;
        Word = words[line.Word(at, "the effect"), line];
        if (Word.Word == "attack")
            ByTechnique = line.Word(++at, "power or technique") switch
            {
                "power" => false,
                "technique" => true,
                var other => throw line.Fault($"an attack goes by power or technique, not by \"{other}\""),
            };
        var first = line.Words.Count > at + 1 ? line.Int(at + 1, "the amount") : 0;
        var more = line.Words.Count > at + 2 ? line.Int(at + 2, "the amount a level") : 0;
        Amounts = Enumerable.Range(0, SkillWriter.Levels).Select(level => first + level * more).ToList();
        Turns = line.IntOption("turns");
        Uses = line.IntOption("uses");
        Hits = line.IntOption("hits");
        Skill = line.Option("skill") is { } skill ? draft.Id(skill, line) : null;
        line.CheckOptions();
    }

    public SourceLine Source { get; }
    public EffectWord Word { get; }
    public bool OnSelf { get; }
    public bool ByTechnique { get; }

    /// <summary>What its value is called on the card.</summary>
    public int? Label => ByTechnique ? Word.TechniqueLabel ?? Word.Label : Word.Label;
    public List<int> Amounts { get; }
    public int? Turns { get; }
    public int? Uses { get; }
    public int? Hits { get; }
    public int? Skill { get; }

    public bool IsCardValue => Word.Word is "attack" or "heal";

    public SkillRuleEffect Rule => new()
    {
        kind = Word.Kind,
        onSelf = OnSelf,
        status = Word.Status,
        amounts = IsCardValue ? [] : Amounts,
        turns = Turns,
        uses = Uses,
        skillId = Skill,
    };
}
