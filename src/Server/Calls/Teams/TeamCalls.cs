namespace Halvo.Server;

static class TeamCalls
{
    public static readonly Call[] All =
    [
        new TeamCreate(), new TeamInfo(), new TeamRecommended(), new TeamSearch(), new TeamTransfer(), new TeamUsers(), new RecruitmentEdit(),
        new TeamSymbolList(), new TeamSymbolEdit(), new TeamTopInfo(), new TeamLeaderInfo(), new RunForLeader(), new ChangePrivacy(), new TeamComment(),
        new DelegateLeadership(), new HireSubleader(), new FireSubleader(), new Kickout(),
        new JoinRequestSend(), new JoinRequestCancel(), new JoinRequestList(),
        new JoinRequestAccept(), new JoinRequestReject(),
        new ScoutTopInfo(), new ScoutSearch(), new ScoutSearchByCode(), new ScoutPlayer(), new ScoutCancel(), new ScoutRequestList(), new ScoutOfferList(),
        new ScoutAccept(), new ScoutReject(), new ScoutWish("scout/wish/register"), new ScoutWish("scout/wish/edit"), new ScoutWishCancel(),
    ];
}
