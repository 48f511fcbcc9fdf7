/*
 * Reply bodies for growing and equipping characters. The growth replies that carry data name the
 * affected growth tree nodes by id, and the maximum one also gives the level reached. The rest
 * have no fields, so receiving one tells the caller no more than that the reply came.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class CharacterGrowthUnlockResponse
{
    public List<int> growthTreeMasterIds { get; set; }
}

public class CharacterGrowthUnlockedResponse
{
    public List<int> growthTreeMasterIds { get; set; }
}

public class CharacterGrowthMaxResponse
{
    public List<int> growthTreeMasterIds { get; set; }
    public int afterLevel { get; set; }
}

public class CharacterGrowthLimitBreakResponse;

public class CharacterGrowthReceiveTutorialSoulsResponse;

public class CharacterGrowthReceiveTutorialStoneResponse;

public class CharacterSkillDeckChangeResponse;

public class TirednessRecoverResponse;

public class CharacterBattleItemEquipResponse;

public class CharacterBattleItemUnequipResponse;

public class CharacterBattleItemEquipAccessoryResponse;

public class CharacterBattleItemEquipVisualResponse;

public class CharacterBattleItemRecommendEquipResponse;

public class PlayerBattleItemEquipAccessaryResponse;
