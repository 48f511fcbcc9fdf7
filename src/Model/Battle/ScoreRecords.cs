/*
 * Plain records for the scores of a battle, with no logic beyond their properties. Room totals
 * hold category parts, the post-battle records add bonuses per user, and the MVP records pair
 * users with scores by category. Nothing here computes or checks a total against its parts, so
 * whoever fills a record must keep the two in agreement. Lists stay null until they are set.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class BattleCategoryScoreData
{
    [PackedKey(1)] public Battle.ScoreCategory scoreCategory { get; set; }
    [PackedKey(2)] public int score { get; set; }
}

public class BattleRoomScoreData
{
    /// <summary>
    /// The key numbers, not the names, mark the packed values, so a renumbered property no longer
    /// matches data packed before.
    /// </summary>
    [PackedKey(1)] public int totalScore { get; set; }
    [PackedKey(2)] public List<BattleCategoryScoreData> categoryScores { get; set; }
}

public class AdditionalScoreBonusData
{
    public Battle.AdditionalScoreBonusType type { get; set; }
    public int rate { get; set; }
    public int score { get; set; }
}

public class BattleUserScoreForPostInfoData
{
    public long userId { get; set; }
    public int totalScore { get; set; }
    /// <summary>
    /// Null is distinct from 0 here and in the score below, so test for a value before adding it
    /// up.
    /// </summary>
    public int? bondBoostScoreBonusRate { get; set; }
    public int? bondBoostScore { get; set; }
    public List<AdditionalScoreBonusData> additionalScoreBonuses { get; set; }
    public Battle.ResultScoreBonusType resultScoreBonusType { get; set; }
    public int resultScoreBonus { get; set; }
    public List<BattleCategoryScoreData> categoryScores { get; set; }
}

public class BattleRoomScoreForPostInfoData
{
    public int totalScore { get; set; }
    public List<BattleUserScoreForPostInfoData> userScores { get; set; }
}

public class MvpScoreData
{
    public Battle.ScoreCategory scoreCategory { get; set; }
    public int score { get; set; }
}

public class MvpUserData
{
    public long userId { get; set; }
    public List<MvpScoreData> mvpScores { get; set; }
}

/// <summary>
/// Holds a single category's score for its user, where MvpUserData holds a list of them.
/// </summary>
public class CategoryMvpUserData
{
    public long userId { get; set; }
    public MvpScoreData mvpScore { get; set; }
}

/// The three below are declared with the family; nothing carries them.
public class MvpCategoryAdditionalRewardPercentageData
{
    public Battle.ScoreCategory mvpCategory { get; set; }
    public int percentage { get; set; }
}

public class BattleCategoryScore
{
    public Battle.ScoreCategory scoreCategory { get; set; }
    public int score { get; set; }
}

public class BattleRoomScore
{
    public int totalScore { get; set; }
    /// <summary>
    /// The elements are BattleCategoryScoreData, not the like-shaped BattleCategoryScore above; the
    /// two do not convert into each other.
    /// </summary>
    public List<BattleCategoryScoreData> categoryScores { get; set; }
}
