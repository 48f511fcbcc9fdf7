using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>
/// "enemy 901001 thug npc=thug avatar=1101 hp=120 power=60 technique=60 defense=10 : ストリートの荒くれ" with "wears" (four
/// gears) and "cards" below. "actions=2", "rage=yes" and "calls=yes" make it harder.
/// </summary>
public static class EnemyWriter
{
    const long LeadersStart = 910_000_000;

    /// <summary>What the guide says after a defeat, by the kind of foe.</summary>
    const string WordsOfFoes = "quest_lost";

    public static void Write(Draft draft, SourceLine source)
    {
        var id = source.Int(1, "the number");
        draft.Name(source.Word(2, "the name for sources"), id, source);
        source.Below.ForEach(line => line.Read());
        var cards = source.Below.Find(line => line.Kind == "cards") ?? throw source.Fault("\"cards\" is missing");
        var look = Look(draft, source);
        draft.Add(draft.Document.enemyMasters, new EnemyMasterData
        {
            id = id,
            name = source.NeededText,
            npcId = draft.Id(source.Option("npc") ?? throw source.Fault("\"npc=\" is missing"), source),
            movingRangeId = draft.Id(source.Option("moving") ?? "walker", source),
            enemyVisualMasterId = look.id,
            healHpCorrectionRatio = 1,
            giveDamageCorrectionRatio = 1,
        }, source);
        draft.Add(draft.World.enemies, new EnemyRules
        {
            enemyMasterId = id,
            hp = Needed("hp"),
            power = Needed("power"),
            technique = Needed("technique"),
            defense = Needed("defense"),
            moveCoolTimeMs = source.IntOption("cool") ?? 7200,
            actions = source.IntOption("actions") ?? 1,
            rages = source.Option("rage") == "yes",
            callsReinforcements = source.Option("calls") == "yes",
            skillIds = cards.Words.Skip(1).Select(word => draft.Id(word, cards)).ToList(),
        }, source);
        source.CheckOptions();

        int Needed(string name) => EnemyWriter.Needed(source, name);
    }

    /// <summary>"leader kai avatar=1101" with "wears" below: how this person looks at the head of others.</summary>
    public static void Leader(Draft draft, SourceLine source)
    {
        source.Below.ForEach(line => line.Read());
        var npcId = draft.Id(source.Word(1, "the person"), source);
        draft.Leaders[npcId] = new EnemyMasterData { npcId = npcId, enemyVisualMasterId = Look(draft, source).id };
        source.CheckOptions();
    }

    /// <summary>The one who leads in a quest: that fighter, with the name that the quest announces and the looks of that person.</summary>
    public static long Leading(Draft draft, QuestRules quest, long enemyId, SourceLine source)
    {
        var kind = draft.Document.enemyMasters.Find(row => row.id == enemyId) ?? throw source.Fault("there is no such enemy");
        var npcId = quest.startDisplayData.npcId;
        var look = kind.npcId != npcId && draft.Leaders.TryGetValue(npcId, out var leader) ? leader : kind;
        var id = LeadersStart + quest.id;
        var rules = draft.World.enemies.Find(row => row.enemyMasterId == enemyId)!;
        draft.Add(draft.Document.enemyMasters, new EnemyMasterData
        {
            id = id,
            name = quest.startDisplayData.enemyDescription,
            npcId = look.npcId,
            movingRangeId = kind.movingRangeId,
            enemyVisualMasterId = look.enemyVisualMasterId,
            healHpCorrectionRatio = kind.healHpCorrectionRatio,
            giveDamageCorrectionRatio = kind.giveDamageCorrectionRatio,
        }, source);
        draft.Add(draft.World.enemies, new EnemyRules
        {
            enemyMasterId = id,
            hp = rules.hp,
            power = rules.power,
            technique = rules.technique,
            defense = rules.defense,
            moveCoolTimeMs = rules.moveCoolTimeMs,
            actions = rules.actions,
            rages = rules.rages,
            callsReinforcements = rules.callsReinforcements,
            skillIds = rules.skillIds,
        }, source);
        // He fights like his kind, so a word about that holds for him as well.
        foreach (var word in draft.Document.npcWordsMasters.FindAll(row => row.sceneName == WordsOfFoes && row.situationNumber == enemyId))
            draft.Add(draft.Document.npcWordsMasters, new NpcWordsMasterData(word.npcId, word.words)
            {
                id = draft.Document.npcWordsMasters.Max(static row => row.id) + 1,
                sceneName = word.sceneName,
                situationNumber = (int)id,
                facialExpressionType = word.facialExpressionType,
                lipSync = word.lipSync,
                cvName = word.cvName,
            }, source);
        return id;
    }

    /// <summary>Kinds that only lend their strength to leaders never stand on a board themselves.</summary>
    public static void DropModels(Draft draft)
    {
        var fighting = draft.World.quests.SelectMany(static quest => quest.waves).SelectMany(static wave => wave.enemies).Select(static enemy => enemy.enemyMasterId).ToHashSet();
        var models = draft.Document.enemyMasters.Where(row => !fighting.Contains(row.id)).Select(static row => row.id).ToHashSet();
        draft.Document.enemyMasters.RemoveAll(row => models.Contains(row.id));
        draft.World.enemies.RemoveAll(row => models.Contains(row.enemyMasterId));
        draft.Document.npcWordsMasters.RemoveAll(row => row.sceneName == WordsOfFoes && row.situationNumber is { } kind && models.Contains(kind));
        var looks = draft.Document.enemyMasters.Select(static row => row.enemyVisualMasterId).ToHashSet();
        draft.Document.enemyVisualMasters.RemoveAll(row => !looks.Contains(row.id));
    }

    static EnemyVisualMasterData Look(Draft draft, SourceLine source)
    {
        var wears = source.Below.Find(line => line.Kind == "wears") ?? throw source.Fault("\"wears\" is missing");
        var gear = wears.Words.Skip(1).Select(word => draft.Id(word, wears)).ToDictionary(item => (BattleItem.CategoryType)(item / 100000));
        if (gear.Count != 4)
            throw wears.Fault("an enemy wears one gear in each of the four slots");
        var body = draft.Document.avatarMasters.Find(row => row.id == Needed(source, "avatar"))?.avatarType;
        if (gear.Values.Select(id => draft.Document.battleItems.Find(row => row.id == id)).FirstOrDefault(item => item?.avatarType != body) is { } other)
            throw wears.Fault($"{other.id} is cut for another figure and would not be seen");
        return draft.Add(draft.Document.enemyVisualMasters, new EnemyVisualMasterData
        {
            id = draft.Document.enemyVisualMasters.Count + 1,
            avatarMasterId = Needed(source, "avatar"),
            gloveAssetBundleId = gear[BattleItem.CategoryType.Glove],
            topsAssetBundleId = gear[BattleItem.CategoryType.Tops],
            bottomsAssetBundleId = gear[BattleItem.CategoryType.Bottoms],
            shoesAssetBundleId = gear[BattleItem.CategoryType.Shoes],
        }, source);
    }

    static int Needed(SourceLine source, string name) => source.IntOption(name) ?? throw source.Fault($"\"{name}=\" is missing");
}
