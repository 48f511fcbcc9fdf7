using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Where the change of team or faction starts from.</summary>
sealed class TransferInfo() : PostCall("user/transfer_info")
{
    public static DateTime Season(Request request) => FactionCalendar.SeasonStart(request.Now).Date;

    /// <summary>Changes of faction that are left this season.</summary>
    public static int Remaining(Request request) =>
        request.Master.Constant("faction_max_possible_transfer_num") - request.Player.Record.Used(Limits.FactionTransfer, Season(request));

    public override object Answer(Request request)
    {
        var (world, player, now) = (request.World, request.Player, request.Now);
        var wish = player.Settings.ScoutWish;
        var join = new JoinRequests(world, now).Sent(player.Id);
        return new UserTransferInfoResponse
        {
            currentPhase = FactionCalendar.Phase(now),
            isScoutWishRegistered = wish != null,
            scoutWishRequirement = wish,
            scoutRequestCount = new Scouting(world, now).Offers(player.Id).Count,
            isRequestingForJoin = join != null,
            joinRequestExpiresAt = join?.ExpiresAt,
            joinRequestTargetTeam = join != null && world.Society.Find((int)join.Owner) is { } target ? TeamView.Of(target) : null,
            recommendedTeam = world.Society.Recommended(player.Id, player.FactionId).Select(TeamView.WithRequirement).FirstOrDefault(),
            factionPossibleTransferNum = Remaining(request),
            factionTransferIsFirst = player.Record.Used(Limits.FactionTransfer, Season(request)) == 0,
            factionTransferPoint = 0,
        };
    }
}
