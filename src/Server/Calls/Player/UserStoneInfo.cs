using Halvo.Models.Data;

namespace Halvo.Server;

sealed class UserStoneInfo() : GetCall("user/user_stone_info")
{
    public override object Answer(Request request)
    {
        var purse = request.Player.Purse;
        return new UserStoneInfoResponse { havingAmount = purse.Stones, paidHavingAmount = purse.PaidStones, freeHavingAmount = purse.FreeStones };
    }
}
