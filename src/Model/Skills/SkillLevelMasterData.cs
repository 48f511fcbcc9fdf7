/*
 * Table rows that list, by rarity, level and class type, the cards, coins and souls tied to a
 * skill level.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class SkillLevelMasterData : MasterRow<SkillLevelMasterData>
{
    public int rarity { get; set; }
    public int level { get; set; }
    public int classType { get; set; }
    public int requiredTotalSkillCardCount { get; set; }
    public int requiredCoinToNextLevel { get; set; }
    public List<RequiredSoulData> requiredSoulToNextLevelInfo { get; set; }
}
