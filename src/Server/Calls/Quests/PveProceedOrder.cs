using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The enemies' order and the way to the next turn.</summary>
sealed class PveProceedOrder() : PveCall("pve/proceed_order")
{
    protected override object Answer(Input input, Bout bout, QuestCourse course, QuestView view)
    {
        if (input.Int("turn_number") != bout.Turn) throw new Refusal(Error.BattleInvalid);
        var order = course.Proceed();
        return new PveProceedOrderResponse
        {
            questBattle = view.State(),
            actionNumbers = order.Actions.After,
            moveActions = order.Actions.Moves,
            skillActions = order.Actions.Skills,
            firstOrderCleanupInfo = order.PlayerEnd,
            secondOrderCleanupInfo = order.EnemyEnd,
            reinforcedQuestEnemyIds = order.Called,
            calledReinforcementQuestEnemyIds = order.Callers,
            cutInBattleCharacterIds = order.Raging,
            battleCharacters = view.People.States(Battle.OrderSequence.First),
            questEnemies = view.People.EnemyStates(),
        };
    }
}
