using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Models.World;

/// <summary>What a new account holds.</summary>
public class StarterRules
{
    public List<StarterCharacter> characters { get; set; }
    /// <summary>Cards that lie in no deck.</summary>
    public List<int> spareSkillIds { get; set; }
    public List<int> spareBattleItemIds { get; set; }
    /// <summary>Currencies, items and souls, given at once.</summary>
    public List<WorldReward> holdings { get; set; }
    /// <summary>What waits in the present box.</summary>
    public List<WorldGift> gifts { get; set; }
    public UserSymbolSettingData symbol { get; set; }
    public string comment { get; set; }
    /// <summary>Who writes the first mail.</summary>
    public int? mailNpcId { get; set; }
    public string mailSubject { get; set; }
    /// <summary>{0} is the user code, {1} the transfer code.</summary>
    public string mailBody { get; set; }
}

public class StarterCharacter
{
    public int characterMasterId { get; set; }
    public List<int> skillIds { get; set; }
}

public class WorldReward : Product
{
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
}

public class WorldGift : WorldReward
{
    public string explanation { get; set; }
}

/// <summary>A character's values at level 1; growth nodes and gear come on top.</summary>
public class CharacterRules
{
    public int characterMasterId { get; set; }
    public int hp { get; set; }
    public int power { get; set; }
    public int technique { get; set; }
    public int defense { get; set; }
    public int maxEquipCost { get; set; }
}
