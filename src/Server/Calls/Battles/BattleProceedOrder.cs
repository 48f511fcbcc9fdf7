using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The player has nothing more to do in this order.</summary>
sealed class BattleProceedOrder() : BattleCall("battle/request_proceed_order")
{
    protected override object Answer(Request request, Bout bout, OnlineCourse course) =>
        new BattleRequestProceedOrderResponse { result = course.WishEnd(Own(request, bout), request.Input.Int("turn_number")) };

    protected override object AfterTheEnd() => new BattleRequestProceedOrderResponse { result = Battle.ProceedOrderRequestResultType.Failed };
}
