namespace Halvo.Models.Data;

public static class Arena
{
    public enum RankingSeasonType { Current = 1, Prev = 2 }
}
