using Halvo.Models.Data;

namespace Halvo.Server;

sealed class ReceiveReward() : PostCall("user/mission/receive_reward", refresh: true)
{
    public override object Answer(Request request)
    {
        var missions = new Missions(request.World, request.Player, request.Now);
        var mission = missions.Find(request.Input.Long("user_mission_id")) ?? throw Refusal.Malformed();
        Refusal.When(!missions.IsOver(mission) && mission.IsReceived, "このミッションの報酬は受け取り済みです。");
        Refusal.When(!missions.IsCompleted(mission), "このミッションはまだ達成していません。");
        var warning = missions.IsOver(mission) ? Product.WarnType.Expired : missions.Receive(mission);
        var list = missions.List();
        return new UserMissionReceiveRewardResponse { missions = list.missions, userMissions = list.userMissions, warnType = warning };
    }
}
