using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class ReceiveAllRewards() : PostCall("user/mission/multi_receive_reward", refresh: true)
{
    public override object Answer(Request request)
    {
        var missions = new Missions(request.World, request.Player, request.Now);
        var (received, warnings) = (new List<long>(), new HashSet<Product.WarnType>());
        foreach (var mission in missions.Completed())
        {
            if (missions.Receive(mission) is not Product.WarnType.None and var warning) warnings.Add(warning);
            if (mission.IsReceived) received.Add(mission.Id);
        }
        // They have ended while they stood in the open list.
        if (received.Count + warnings.Count == 0) warnings.Add(Product.WarnType.Expired);
        var list = missions.List();
        return new UserMissionMultiReceiveRewardResponse
        {
            missions = list.missions,
            userMissions = list.userMissions,
            receivedUserMissionIds = received,
            warnTypes = [.. warnings],
        };
    }
}
