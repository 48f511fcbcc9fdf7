namespace Halvo.Server;

static class FactionCalls
{
    public static readonly Call[] All = [new FactionTopInfo(), new TransferTopInfo(), new TransferExecute(), new QuickAnnouncementList(), new SeasonInfo(), new ArenaTopInfo()];
}
