using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>
/// The computer's players: below "bots" stand names and comments, below "decks" eight cards for each character.
/// "team 101 1 friendly : 名前" adds a team with its comment below. Everything else follows from the player's number.
/// </summary>
public sealed class BotWriter(Draft draft)
{
    const int TeamSize = 5;
    readonly Dictionary<int, List<List<int>>> decks = [];

    public void Team(SourceLine source)
    {
        var id = source.Int(1, "the number");
        var style = source.Word(3, "the play style");
        draft.Add(draft.World.teams, new BotTeam
        {
            id = id,
            factionId = source.Int(2, "the faction"),
            name = source.NeededText,
            comment = source.Below.Count > 0 ? source.Below[0].Content : "",
            isPrivate = id % 3 == 0,
            requirement = new TeamRequirementData
            {
                playStyle = Enum.TryParse(style, out TeamRequirement.PlayStyle known) ? known : throw source.Fault($"there is no play style \"{style}\""),
                activityTime = (TeamRequirement.ActivityTime)(1 + id % 3),
                comment = source.Below.Count > 1 ? source.Below[1].Content : "よろしくお願いします！",
                registered = true,
            },
            symbol = new TeamSymbolSettingData
            {
                teamSymbolMasterId1 = 1 + id % 2,
                colorId1 = SignColour(GroundColour(id + 3), id),
                teamSymbolMasterId3 = 3 + id / 2 % 2,
                colorId3 = GroundColour(id + 3),
            },
        }, source);
    }

    public void Deck(SourceLine source)
    {
        var character = draft.Id(source.Word(1, "the character"), source);
        var cards = source.Words.Skip(2).Select(word => draft.Id(word, source)).ToList();
        if (cards.Count != 8 || cards.Distinct().Count() != 8)
            throw source.Fault($"a deck has eight different cards, not {cards.Distinct().Count()}");
        if (!decks.TryGetValue(character, out var known))
            decks[character] = known = [];
        known.Add(cards);
    }

    /// <summary>Each line below is "name | comment".</summary>
    public void Bots(SourceLine source)
    {
        var characters = decks.Keys.Order().ToList();
        foreach (var line in source.Below)
        {
            var number = draft.World.bots.Count;
            if (number / TeamSize >= draft.World.teams.Count)
                throw line.Fault($"more players than the teams have places ({TeamSize} each)");
            var team = draft.World.teams[number / TeamSize];
            var cells = line.Content.Split('|', StringSplitOptions.TrimEntries);
            draft.Add(draft.World.bots, new Bot
            {
                id = number + 1,
                name = cells[0],
                comment = cells.Length > 1 ? cells[1] : "",
                factionId = team.factionId,
                teamId = team.id,
                strength = 1 + number * 7 % 10,
                symbol = new UserSymbolSettingData
                {
                    userSymbolMasterId1 = 1 + number % 4,
                    colorId1 = SignColour(GroundColour(number + 5), number),
                    userSymbolMasterId3 = 5 + number % 3,
                    colorId3 = GroundColour(number + 5),
                },
                characters = Enumerable.Range(0, 3).Select(i => characters[(number + i) % characters.Count])
                    .Select(id => new BotCharacter { characterMasterId = id, skillIds = decks[id][number % decks[id].Count] }).ToList(),
            }, line);
        }
    }

    /// <summary>All but paper, the last one: emblems lie on paper, where such a ground could not be seen.</summary>
    static int GroundColour(int number) => 1 + number % 7;

    /// <summary>Bright signs on dark grounds and the other way round, by the numbers of the table of colours.</summary>
    static int SignColour(int ground, int number)
    {
        const int gold = 4, ink = 7, paper = 8;
        return ground == gold ? ink : number % 3 == 0 ? gold : paper;
    }
}
