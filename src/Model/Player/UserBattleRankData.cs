using System;

namespace Halvo.Models.Data;

/// <summary>The player's battle class. Classes compare by their number alone, and none is below any.</summary>
public class UserBattleRankData : IEquatable<UserBattleRankData>
{
    public int classNo { get; set; }
    public string label { get; set; }
    public int? requireScoreMin { get; set; }
    public int? requireScoreMax { get; set; }

    public bool IsContainScore(int score) => requireScoreMin <= score && score <= requireScoreMax;

    public bool Equals(UserBattleRankData? other) => other is not null && classNo == other.classNo;

    public override bool Equals(object? obj) => Equals(obj as UserBattleRankData);

    public override int GetHashCode() => classNo;

    public static bool operator ==(UserBattleRankData? a, UserBattleRankData? b) => a is null ? b is null : a.Equals(b);
    public static bool operator !=(UserBattleRankData? a, UserBattleRankData? b) => !(a == b);
    public static bool operator <(UserBattleRankData? a, UserBattleRankData? b) => b is not null && (a is null || a.classNo < b.classNo);
    public static bool operator >(UserBattleRankData? a, UserBattleRankData? b) => b < a;
    public static bool operator <=(UserBattleRankData? a, UserBattleRankData? b) => a is null || b is not null && a.classNo <= b.classNo;
    public static bool operator >=(UserBattleRankData? a, UserBattleRankData? b) => b <= a;
}
