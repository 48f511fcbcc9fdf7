using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What the player and his team have given to the leaders of the faction.</summary>
sealed class DevoteInfo() : PostCall("devote/info")
{
    public override object Answer(Request request) =>
        new DevoteInfoResponse { userNpcBonds = OfPlayer(request), teamNpcBonds = OfTeam(request), currentPhase = FactionCalendar.Phase(request.Now) };

    public static List<UserNpcBondData> OfPlayer(Request request) => Bonds.Leaders(request.Master, request.Player.FactionId)
        .Select(id => new UserNpcBondData { npcId = id, totalDevoteRuby = request.Player.Tributes.GetValueOrDefault(id) }).ToList();

    public static List<TeamNpcBondData> OfTeam(Request request) =>
        request.World.Society.TeamOf(request.AccountId) is { } team ? new Bonds(request.World, request.Now).Of(team) : [];
}
