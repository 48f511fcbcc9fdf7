using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>As it stands, from the first order on.</summary>
sealed class BattleInfo() : GetCall("battle/info")
{
    public override object Answer(Request request)
    {
        var bout = OnlineBattles.Find(request);
        return bout.Status >= Battle.BattleStatus.InBattle
            ? new OnlineView(request.Master, bout, request.Now).Info(request.AccountId) : throw new Refusal(Error.BattleInvalid);
    }
}
