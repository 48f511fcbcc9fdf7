/*
 * Turns the lists of the client's master document and of the world document into lookups by id.
 * The tables are filled while a Master is constructed, so a repeated id stops construction with an
 * exception, and a null list handed to a Table counts as empty. What the document says of a thing
 * and what the server adds sit in two tables under the same id, such as Characters and
 * CharacterValues. Rows are the documents' own objects, not copies, so a change to one shows
 * wherever it is held.
 */
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>
/// The server's own rows of the master document and of what it knows beyond it. The static tables of the same
/// records belong to the client in this process and are never asked.
/// </summary>
sealed class Master(ClientDataJsonResponse document, WorldDocument world)
{
    /// <summary>
    /// Read through Constant, which turns a missing key into 0; a limit that is missing therefore
    /// acts as a limit of 0. Two rows with one key throw here.
    /// </summary>
    readonly Dictionary<string, int> constants = document.constants.ToDictionary(row => row.constantKey, row => row.constantValue);

    public ClientDataJsonResponse Document => document;
    public WorldDocument World => world;

    public Table<CharacterMasterData> Characters { get; } = new(document.characterMasters, row => row.id);
    public Table<CharacterRules> CharacterValues { get; } = new(world.characters, row => row.characterMasterId);
    public Table<GrowthTreeMasterData> Nodes { get; } = new(document.growthTreeMasters, row => row.id);
    /// <summary>
    /// The rows pass through WithRanges first, so a skill taken from here already has its range
    /// attached.
    /// </summary>
    public Table<SkillData> Skills { get; } = new(WithRanges(document), row => row.id);
    public Table<StageData> Stages { get; } = new(document.stages, row => row.id);
    public Table<MovingRangeData> MovingRanges { get; } = new(document.movingRanges, row => row.id);

    /// <summary>The words that fly up for status effects.</summary>
    public Dictionary<BattleCharacter.SkillEffectType, string> EffectNames { get; } =
        document.skillEffectTypeMasters.ToDictionary(row => row.type, row => row.flyText);

    /// <summary>
    /// Table is keyed by int, hence the cast; EnemyValues casts the same way, so that one id finds
    /// both rows.
    /// </summary>
    public Table<EnemyMasterData> Enemies { get; } = new(document.enemyMasters, row => (int)row.id);
    public Table<EnemyRules> EnemyValues { get; } = new(world.enemies, row => (int)row.enemyMasterId);
    public Table<QuestRules> Quests { get; } = new(world.quests, row => row.id);
    public Table<PassiveRules> Passives { get; } = new(world.passives, row => row.passiveEffectLevelMasterId);
    public Table<SkillRules> SkillValues { get; } = new(world.skills, row => row.skillId);
    public Table<BattleItemData> Gear { get; } = new(document.battleItems, row => row.id);
    public Table<BattleItemGradeMasterData> Grades { get; } = new(document.battleItemGradeMasters, row => row.id);
    public Scenarios Scenarios { get; } = new(document);
    public GearCurves Curves { get; } = new(document);
    public Table<ItemData> Items { get; } = new(document.items, row => row.id);
    public Table<SoulData> Souls { get; } = new(document.souls, row => row.id);
    public Table<UserSymbolMasterData> Symbols { get; } = new(document.userSymbolMasters, row => row.id);
    public Table<TeamSymbolMasterData> TeamSymbols { get; } = new(document.teamSymbolMasters, row => row.id);
    public Table<GachaData> Gachas { get; } = new(document.gachas, row => row.id);
    public Table<SpotData> Spots { get; } = new(document.spots, row => row.id);
    public Table<CollectionData> Collections { get; } = new(document.collections, row => row.id);
    public Table<CollectionPartsData> Parts { get; } = new(document.collectionPartsList, row => row.id);
    public Table<CollectionIncentiveData> Incentives { get; } = new(document.collectionIncentives, row => row.id);
    public Table<CollectionCardData> CollectionCards { get; } = new(document.collectionCards, row => row.id);
    public Table<MarketItemLargeData> MarketItems { get; } = new(document.marketItems, row => row.id);
    /// <summary>
    /// The rule row has no id of its own here: it is found by the id of the mission inside it.
    /// Ordeals work alike.
    /// </summary>
    public Table<MissionRules> Missions { get; } = new(world.missions, row => row.mission.id);
    public Table<OrdealRules> Ordeals { get; } = new(world.ordeals, row => row.mission.id);
    public Table<Bot> Bots { get; } = new(world.bots, row => row.id);

    /// <summary>0 when the document does not know it.</summary>
    public int Constant(string key) => constants.GetValueOrDefault(key);

    /// <summary>
    /// Skills of one rarity and class type share their level rows, so those two and the level make
    /// up the key. The list is searched from the start on each call; null means that there is no
    /// such level.
    /// </summary>
    public SkillLevelMasterData? Level(SkillData skill, int level) =>
        document.skillLevelMasters.Find(row => row.rarity == skill.rarity && row.classType == skill.classType && row.level == level);

    /// <summary>
    /// Static because a property initializer calls it, before there is an instance to use.
    /// </summary>
    static List<SkillData> WithRanges(ClientDataJsonResponse document)
    {
        // A skill without a range id is left as it is; an id that is not among these rows throws.
        var ranges = document.skillEffectRangeMasters.ToDictionary(row => row.id);
        foreach (var skill in document.skills)
            if (skill.skillEffectRangeMasterId is { } range) skill.SetEffectRangeMaster(ranges[range]);
        // This is the document's own list, changed in place, so Document.skills has the ranges
        // too.
        return document.skills;
    }
}
