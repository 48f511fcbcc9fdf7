using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>As it stands, from the first order on.</summary>
sealed class BattleInfo() : GetCall("battle/info")
{
    public override object Answer(Request request)
    {
        var bout = OnlineBattles.Find(request);
        if (bout.Status < Battle.BattleStatus.InBattle) throw QuestCourse.Outrun("バトルはまだ始まっていません。");
        var course = new OnlineCourse(request.World, bout, request.Now);
        course.Return(request.AccountId);
        return course.View.Info(request.AccountId);
    }
}
