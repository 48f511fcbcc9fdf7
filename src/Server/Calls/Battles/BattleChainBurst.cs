using Halvo.Models.Data;

namespace Halvo.Server;

sealed class BattleChainBurst() : BattleCall("battle/request_chain_burst")
{
    protected override object Answer(Request request, Bout bout, OnlineCourse course) =>
        new BattleRequestChainBurstResponse { result = course.WishBurst(Own(request, bout)) };

    protected override object AfterTheEnd() => new BattleRequestChainBurstResponse { result = Battle.ChainBurstRequestResultType.Failed };
}
