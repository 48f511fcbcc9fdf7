using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Models.World;

/// <summary>
/// What the local server knows beyond the master tables. The content build writes it from the same sources;
/// dates are those of the week of <see cref="ContentWeek.Base"/>.
/// </summary>
public class WorldDocument
{
    public List<SkillRules> skills { get; set; }
    public List<PassiveRules> passives { get; set; }
    public List<EnemyRules> enemies { get; set; }
    public List<QuestRules> quests { get; set; }
    public List<AdventureScriptMasterData> scripts { get; set; }
    public List<MissionRules> missions { get; set; }
    public List<OrdealRules> ordeals { get; set; }
    public List<LoginBonusData> loginBonuses { get; set; }
    public List<NewsData> news { get; set; }
    public List<GachaFavours> favours { get; set; }
    public List<EventPageRules> eventPages { get; set; }
    public List<BotTeam> teams { get; set; }
    public List<Bot> bots { get; set; }
    public List<WorldLine> lines { get; set; }
    public StarterRules starter { get; set; }
    /// <summary>What an account that skips the tutorial has on top.</summary>
    public StarterRules openStart { get; set; }
    public List<CharacterRules> characters { get; set; }
    public List<HomeSpot> homes { get; set; }
}

/// <summary>Cards that a gacha gives <see cref="Times"/> as often as others of their rarity.</summary>
public class GachaFavours
{
    public const int Times = 3;

    public int gachaId { get; set; }
    public List<int> skillIds { get; set; }
}

/// <summary>Where a faction lives.</summary>
public class HomeSpot
{
    public int spotId { get; set; }
    public int factionId { get; set; }
}

public class EventPageRules
{
    public int eventMasterId { get; set; }
    /// <summary>Which of the festivals it belongs to, counted from 1; 0 for all other events.</summary>
    public int turn { get; set; }
    /// <summary>What the event is called meanwhile.</summary>
    public string name { get; set; }
    public string parameters { get; set; }
}

/// <summary>What a level of a gear's passive effect does in battle, in percent or in uses.</summary>
public class PassiveRules
{
    public int passiveEffectLevelMasterId { get; set; }
    public PassiveEffect.Type type { get; set; }
    public int amount { get; set; }
}
