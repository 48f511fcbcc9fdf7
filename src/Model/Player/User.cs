namespace Halvo.Models.Data;

public static class User
{
    public enum OsType { iOS = 1, Android = 2 }

    public enum ArenaRankCode { RankE = 1, RankD = 2, RankC = 3, RankB = 4, RankA = 5, RankS = 6 }
}
