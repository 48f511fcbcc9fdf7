/*
 * Turns a message with commands in square brackets into a line with coloured names. Format copies
 * the plain text and gives what stands between the brackets to Resolve, which looks at the letter
 * before the last colon and has one name or a group written. They all append to the shared _line,
 * which Format clears first, so one instance works on one message at a time.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>
/// Makes a line to read out of what the server tells about a skill. "[id:12]" stands for somebody, "[ids:12,13]" for several;
/// they get their names, in the colour of their side.
/// </summary>
public sealed class BattleSkillMessage(BattleLogic logic)
{
    const string Ally = "<color=#00fdb3>", Enemy = "<color=#ff6f3e>", End = "</color>";

    readonly StringBuilder _line = new(512);

    /// <summary>Unknown people and commands leave no trace.</summary>
    public string Format(string message)
    {
        _line.Clear();
        for (ReadOnlySpan<char> rest = message; !rest.IsEmpty;)
        {
            var open = rest.IndexOf('[');
            _line.Append(open < 0 ? rest : rest[..open]);
            if (open < 0) break;
            rest = rest[(open + 1)..];
            var close = rest.IndexOf(']');
            // A bracket that is never closed is dropped and the text behind it kept: "a[id:1"
            // gives "aid:1".
            if (close < 0)
            {
                _line.Append(rest);
                break;
            }
            Resolve(rest[..close]);
            rest = rest[(close + 1)..];
        }
        return _line.ToString();
    }

    void Resolve(ReadOnlySpan<char> command)
    {
        var colon = command.LastIndexOf(':');
        // At least one letter has to stand before the colon, because the next checks read it. In
        // "id:12" the colon is at 2 and the letter is d.
        if (colon < 1) return;
        var people = ReadPeople(command[(colon + 1)..]);
        // Only this letter decides, s for a group and d for one person; the rest of the command
        // word is not looked at.
        if (command[colon - 1] == 's') AppendGroup(people);
        else if (command[colon - 1] == 'd' && people.Count > 0) AppendName(people[0]);
    }

    List<BattleCoreCharacter> ReadPeople(ReadOnlySpan<char> ids)
    {
        var people = new List<BattleCoreCharacter>();
        // Split gives ranges, not strings. Ids that are not found are left out, so the numbers in
        // the line count only people who were found.
        foreach (var part in ids.Split(','))
            if (logic.FindCharacter(ReadNumber(ids[part])) is { } character) people.Add(character);
        return people;
    }

    /// <summary>The first one in it, or 0.</summary>
    static long ReadNumber(ReadOnlySpan<char> text)
    {
        // "ab12cd34" gives 12. Digits too many for a long fail to parse and give 0.
        var begin = text.IndexOfAnyInRange('0', '9');
        if (begin < 0) return 0;
        text = text[begin..];
        var end = text.IndexOfAnyExceptInRange('0', '9');
        return long.TryParse(end < 0 ? text : text[..end], out var number) ? number : 0;
    }

    /// <summary>
    /// Line breaks are taken out to keep it one line, and the name is escaped before the colour
    /// tags go round it, so that only these act as markup.
    /// </summary>
    void AppendName(BattleCoreCharacter character) =>
        _line.Append(ColourOf(character)).Append(Markup.Escape(MathUtil.RemoveNewLineCharacters(character.name))).Append(End);

    void AppendGroup(List<BattleCoreCharacter> people)
    {
        if (people.Count == 0) return;
        var (first, others) = (people[0], people.Count - 1);
        var isOneSided = people.TrueForAll(one => one.team.orderSequence == first.team.orderSequence);
        // "All" needs more than one person, a single team, and as many people as that team has
        // active characters. A person on his own is named even if nobody else is active.
        if (others > 0 && isOneSided && first.team.GetActiveCharacters().Count() == people.Count)
        {
            _line.Append(ColourOf(first)).Append(logic.IsAlly(first) ? "味方全員" : "敵全員").Append(End);
            return;
        }
        AppendName(first);
        if (others == 0) return;
        // The first one is named and not counted again: three people give his name and 2 others.
        // The addition has a colour only when all are on one side.
        if (isOneSided) _line.Append(ColourOf(first)).Append(" 他").Append(others).Append(End);
        else _line.Append(" 他").Append(others);
    }

    string ColourOf(BattleCoreCharacter character) => logic.IsAlly(character) ? Ally : Enemy;
}
