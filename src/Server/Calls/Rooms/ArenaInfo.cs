using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class ArenaInfo() : GetCall("arena/room/info")
{
    public static ArenaRoomData View(Lobby lobby) => new()
    {
        id = lobby.Id,
        privacyType = (ArenaRoom.PrivacyType)lobby.Privacy,
        userId = lobby.OwnerId,
        password = lobby.Password,
        matchingCancelAt = lobby.CancelAt ?? DateTime.MaxValue,
        isRematchRoom = lobby.IsRematch,
    };

    public override object Answer(Request request)
    {
        var (lobby, _) = Gathering.Own(request, isArena: true);
        return new ArenaRoomInfoResponse
        {
            arenaRoom = View(lobby),
            arenaRoomUsers = lobby.Members.Select((member, i) =>
            {
                var user = request.People.Of<UserMinimumData>(member.UserId);
                return new ArenaRoomUserData
                {
                    userId = user.id,
                    name = user.name,
                    userSymbolSettingData = user.userSymbolSettingData,
                    arenaRank = request.People.ArenaRank(user.id),
                    stageSide = i % 2 == 0 ? BattleRoom.StageSide.Left : BattleRoom.StageSide.Right,
                    joinedAt = member.JoinedAt,
                };
            }).ToList(),
        };
    }
}
