/*
 * Two records that attach lists to a character: the large character data extended by its equipped
 * items, and a bare character id with its skill cards.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class CharacterWithUserBattleItemData : CharacterLargeData
{
    public List<UserBattleItemData> equippedUserBattleItems { get; set; }
}

public class CharacterSkillDeckData
{
    public long characterId { get; set; }
    public List<SkillCardData> skillCards { get; set; }
}
