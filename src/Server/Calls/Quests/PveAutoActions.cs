using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The computer plays the rest of the order for the whole party.</summary>
sealed class PveAutoActions() : PveCall("pve/auto_actions")
{
    protected override object Answer(Input input, Bout bout, QuestCourse course, QuestView view)
    {
        var pins = new Dictionary<long, IntVector2>();
        for (var i = 1; i <= 2; i++)
            if (input.OptionalLong($"battle_character_id{i}") is { } id && Cell(input, $"target_square_x{i}", $"target_square_y{i}") is { } cell) pins[id] = cell;
        var actions = course.PlayForParty(Second(input), pins);
        return new PveFullAutoActionsResponse
        {
            questBattle = view.State(),
            actionNumbers = actions.After,
            moveActions = actions.Moves,
            skillActions = actions.Skills,
            battleCharacters = view.People.States(Battle.OrderSequence.First),
            questEnemies = view.People.EnemyStates(),
        };
    }
}
