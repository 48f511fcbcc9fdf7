using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>An ally takes one decision of its own.</summary>
sealed class PveAllyAction() : PveCall("pve/request_ally_action")
{
    protected override object Answer(Input input, Bout bout, QuestCourse course, QuestView view)
    {
        var (actions, hasMore) = course.Decide(Fighter(input, bout), Second(input), Cell(input, "target_square_x", "target_square_y"));
        return new PveRequestAllyActionResponse
        {
            questBattle = view.State(),
            actionNumbers = actions.After,
            moveActions = actions.Moves,
            skillActions = actions.Skills,
            noMoreAction = !hasMore,
            battleCharacters = view.People.States(Battle.OrderSequence.First),
            questEnemies = view.People.EnemyStates(),
        };
    }
}
