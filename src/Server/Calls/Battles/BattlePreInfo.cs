using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Before the first order begins.</summary>
sealed class BattlePreInfo() : GetCall("battle/pre/info")
{
    public override object Answer(Request request)
    {
        var bout = OnlineBattles.Find(request);
        return bout.Status <= Battle.BattleStatus.PrepareAfterLoadingCompleted
            ? new OnlineView(request.Master, bout, request.Now).PreInfo(request.AccountId) : throw QuestCourse.Outrun("バトルはすでに始まっています。");
    }
}
