using System.Linq;
using Halvo.Models.Data;

namespace Halvo.ContentBuilder;

/// <summary>
/// "range 3 ring" with the cells that can be aimed at below "aim", and below each "hit" what is then covered.
/// "moving 1 walker" has the cells of one move. Nothing is mirrored for the other side, so draw ranges even.
/// </summary>
public static class RangeWriter
{
    public static void Range(Draft draft, SourceLine source)
    {
        var aim = source.Below.Where(line => line.Content == "aim").ToList();
        var hits = source.Below.Where(line => line.Content == "hit").ToList();
        if (aim.Count != 1 || hits.Count == 0)
            throw source.Fault("a range has one \"aim\" and at least one \"hit\"");
        var row = new SkillEffectRangeMasterData
        {
            id = source.Int(1, "the number"),
            effectRanges = hits.Select(hit => new EffectRangeData { rangeInfo = SourceGrid.Covered(hit) }).ToList(),
            targetableRange = new TargetableRangeData { rangeInfo = SourceGrid.Read(aim[0], (letter, line) => Aim(letter, hits.Count, line)) },
        };
        row.type = row.targetableRange.rangeInfo is [[_]] ? Skill.RangeType.SelfOnly : Skill.RangeType.DependOnRange;
        draft.Name(source.Word(2, "the name"), row.id, source);
        draft.Add(draft.Document.skillEffectRangeMasters, row, source);
    }

    public static void Moving(Draft draft, SourceLine source)
    {
        var row = new MovingRangeData
        {
            id = source.Int(1, "the number"),
            movingRange = new MovingRangeInfoData { rangeInfo = SourceGrid.Covered(source) },
        };
        draft.Name(source.Word(2, "the name"), row.id, source);
        draft.Add(draft.Document.movingRanges, row, source);
    }

    static int Aim(char letter, int hits, SourceLine line) => letter switch
    {
        '.' => 0,
        >= '1' and <= '9' when letter - '0' <= hits => letter - '0',
        _ => throw line.Fault($"\"{letter}\" is neither \".\" nor the number of a \"hit\""),
    };
}
