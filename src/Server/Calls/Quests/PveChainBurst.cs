using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class PveChainBurst() : PveCall("pve/request_chain_burst")
{
    protected override object Answer(Input input, Bout bout, QuestCourse course, QuestView view)
    {
        _ = Fighter(input, bout);
        return Tell(course.Burst(Second(input)), view);
    }

    protected override object AfterTheEnd(QuestView view) => Tell(null, view);

    static PveRequestChainBurstResponse Tell((long Number, List<long> After)? burst, QuestView view) => new()
    {
        result = burst == null ? Battle.ChainBurstRequestResultType.Failed : Battle.ChainBurstRequestResultType.Invoked,
        actionNumber = burst?.Number,
        actionNumbers = burst?.After ?? [],
        questBattle = view.State(),
        battleCharacters = view.People.States(Battle.OrderSequence.First),
    };
}
