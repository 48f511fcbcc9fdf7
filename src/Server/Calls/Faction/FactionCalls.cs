namespace Halvo.Server;

static class FactionCalls
{
    public static readonly Call[] All =
    [
        new FactionTopInfo(), new TransferTopInfo(), new TransferExecute(), new QuickAnnouncementList(), new SeasonInfo(), new SeasonSchedule(),
        new SpotInfo(), new SpotInfoForChat(), new SpotEnhance(), new VoteList(), new ExecutiveVote(), new DevoteInfo(), new GiveTribute(),
        new ArenaTopInfo(), new RentalInfo(),
    ];
}
