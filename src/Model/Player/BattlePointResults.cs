namespace Halvo.Models.Data;

public class UserBattleResultInfoData : WithBattlePointReceivedInfo
{
    public int receivedBattlePoint { get; set; }
    public long battlePointBefore { get; set; }
    public long battlePointAfter { get; set; }
    public int battlePointRankBefore { get; set; }
    public int battlePointRankAfter { get; set; }
}

public class TeamBattleResultInfoData : WithBattlePointReceivedInfo
{
    public int receivedBattlePoint { get; set; }
    public long battlePointBefore { get; set; }
    public long battlePointAfter { get; set; }
    public int battlePointRankBefore { get; set; }
    public int battlePointRankAfter { get; set; }
}

public class FactionBattleResultInfoData : WithBattlePointReceivedInfo
{
    public int receivedBattlePoint { get; set; }
    public long battlePointBefore { get; set; }
    public long battlePointAfter { get; set; }
    public int battlePointRankBefore { get; set; }
    public int battlePointRankAfter { get; set; }
}
