namespace Halvo.Server;

/// <summary>Names of what a player may do only so often in a day, week or month.</summary>
static class Limits
{
    public const string FactionBattle = "factionBattle";
    public const string ArenaBattle = "arenaBattle";
    public const string Inquiry = "inquiry";
    public const string OrdealReplace = "ordealReplace";
    public const string FactionTransfer = "factionTransfer";
    public const string Purchases = "purchases";
    public const string SpotEnhance = "spotEnhance";
    public const string RoomNotice = "roomNotice";

    public static string Campaign(int marketItemId) => $"market:{marketItemId}";
    public static string Incentive(int id) => $"incentive:{id}";
    // Rewards, one for each day, week or festival.
    public const string WeekRanking = "week", SeasonRanking = "season", ArenaSeason = "arena";
    public static string LoginBonus(int id) => $"login:{id}";
    public static string Mission(int id) => $"mission:{id}";

    public static string Card(int id) => $"card:{id}";
}
