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
    public static void Write(Draft draft, SourceLine source)
    {
        var id = source.Int(1, "the number");
        draft.Name(source.Word(2, "the name for sources"), id, source);
        source.Below.ForEach(line => line.Read());
        var wears = source.Below.Find(line => line.Kind == "wears") ?? throw source.Fault("\"wears\" is missing");
        var cards = source.Below.Find(line => line.Kind == "cards") ?? throw source.Fault("\"cards\" is missing");
        var gear = wears.Words.Skip(1).Select(word => draft.Id(word, wears)).ToDictionary(item => (BattleItem.CategoryType)(item / 100000));
        if (gear.Count != 4)
            throw wears.Fault("an enemy wears one gear in each of the four slots");
        var look = draft.Add(draft.Document.enemyVisualMasters, new EnemyVisualMasterData
        {
            id = draft.Document.enemyVisualMasters.Count + 1,
            avatarMasterId = Needed("avatar"),
            gloveAssetBundleId = gear[BattleItem.CategoryType.Glove],
            topsAssetBundleId = gear[BattleItem.CategoryType.Tops],
            bottomsAssetBundleId = gear[BattleItem.CategoryType.Bottoms],
            shoesAssetBundleId = gear[BattleItem.CategoryType.Shoes],
        }, source);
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

        int Needed(string name) => source.IntOption(name) ?? throw source.Fault($"\"{name}=\" is missing");
    }
}
