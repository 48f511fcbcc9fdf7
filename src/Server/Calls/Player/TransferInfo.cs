using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Where the change of team or faction starts from.</summary>
sealed class TransferInfo() : PostCall("user/transfer_info")
{
    const int TransfersASeason = 3;

    public override object Answer(Request request)
    {
        var (world, player, now) = (request.World, request.Player, request.Now);
        var wish = player.Settings.ScoutWish;
        var join = new JoinRequests(world, now).Sent(player.Id);
        var used = player.Record.Used(Limits.FactionTransfer, FactionCalendar.SeasonStart(now).Date);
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
            factionPossibleTransferNum = TransfersASeason - used,
            factionTransferIsFirst = used == 0,
            factionTransferPoint = 0,
        };
    }
}
