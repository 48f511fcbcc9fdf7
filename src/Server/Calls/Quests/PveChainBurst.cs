using Halvo.Models.Data;

namespace Halvo.Server;

sealed class PveChainBurst() : PveCall("pve/request_chain_burst")
{
    protected override object Answer(Input input, Bout bout, QuestCourse course, QuestView view)
    {
        _ = Fighter(input, bout);
        var burst = course.Burst(Second(input));
        return new PveRequestChainBurstResponse
        {
            result = burst == null ? Battle.ChainBurstRequestResultType.Failed : Battle.ChainBurstRequestResultType.Invoked,
            actionNumber = burst?.Number,
            actionNumbers = burst?.After ?? [],
            questBattle = view.State(),
            battleCharacters = view.People.States(Battle.OrderSequence.First),
        };
    }
}
