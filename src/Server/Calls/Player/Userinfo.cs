using Halvo.Models.Data;

namespace Halvo.Server;

sealed class Userinfo() : GetCall("userinfo")
{
    public override object Answer(Request request) => new UserinfoResponse
    {
        user = new UserLargeData { id = request.AccountId, userCode = request.World.Accounts.Find(request.AccountId)!.UserCode, factionId = 1 },
        characters = [], userBattleItems = [], userItems = [], assembledItemIds = [], skillCards = [], userSouls = [],
    };
}
