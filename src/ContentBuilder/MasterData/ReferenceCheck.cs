using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.ContentBuilder;

/// <summary>Every number that names another row must find it. Faults name the source line of the row that asks.</summary>
public sealed class ReferenceCheck(Draft draft)
{
    readonly ClientDataJsonResponse d = draft.Document;

    public void Run()
    {
        People();
        Skills();
        Gear();
        Places();
        Stories();
        Goods();
        Links(d.banners, row => row.link);
        Links(d.gachas, row => row.link?.Replace("Halvo.", ""));
        Links(draft.World.missions, row => row.mission.link);
        Links(draft.World.ordeals, row => row.mission.link);
        foreach (var property in typeof(ClientDataJsonResponse).GetProperties())
            if (property.GetValue(d) is IList rows)
                CheckProducts(rows);
        CheckProducts(draft.World.missions.SelectMany(rules => rules.mission.products).ToList());
        CheckProducts(draft.World.ordeals.SelectMany(rules => rules.mission.products).ToList());
        CheckProducts(draft.World.loginBonuses.SelectMany(bonus => bonus.loginBonusCumulativeList).ToList());
    }

    void People()
    {
        Needs(d.factions, d.npcs, row => [row.leaderNpcId, row.subleaderNpcId, row.executiveNpcId]);
        Needs(d.characterMasters, d.npcs, row => [row.npcId]);
        Needs(d.characterMasters, d.jobs, row => [row.jobId]);
        Needs(d.characterMasters, d.avatarMasters, row => [row.avatarMasterId]);
        Needs(d.characterMasters, d.movingRanges, row => [row.movingRangeId]);
        Needs(d.characterMasters, d.battleItems, row => row.initialBattleItems.Select(gear => (int?)gear.battleItemId));
        Needs(d.growthTreeMasters, d.skills, row => [row.skillId]);
        Needs(d.growthTreeMasters, d.souls, row => row.requiredSouls.Select(soul => (int?)soul.soulId));
        Needs(d.enemyVisualMasters, d.avatarMasters, row => [row.avatarMasterId]);
        Needs(d.enemyVisualMasters, d.battleItems, row => [row.topsAssetBundleId, row.bottomsAssetBundleId, row.gloveAssetBundleId, row.shoesAssetBundleId]);
        Needs(d.limitBreakLevelMasters, d.souls, row => row.requiredSouls.Select(soul => (int?)soul.soulId));
        Needs(d.enemyMasters, d.npcs, row => [row.npcId]);
        Needs(d.enemyMasters, d.movingRanges, row => [row.movingRangeId]);
        Needs(d.enemyMasters, d.enemyVisualMasters, row => [row.enemyVisualMasterId]);
        Needs(d.devoteRubyRewardMasters, d.npcs, row => [row.npcId]);
        Needs(d.adventureCharacterMasters, d.npcs, row => [row.npcId]);
        foreach (var words in d.npcWordsMasters.GroupBy(words => (words.npcId, words.sceneName, words.situationNumber)))
            if (words.All(line => line.occasion != Occasion.Always)) draft.Fault(words.First(), "somebody must have a line that fits at any time");
        foreach (var character in d.characterMasters)
        {
            if (!d.npcWordsMasters.Exists(words => words.npcId == character.npcId && words.sceneName == "mypage_main_in_out_of_period"))
                draft.Fault(character, "the home screen needs a line \"mypage_main_in_out_of_period\"");
            if (!d.userSymbolMasters.Exists(part => part.receiveContextType == UserSymbol.ReceiveContextType.CharacterReceive && part.receiveContextValue1 == character.id))
                draft.Fault(character, "a character comes with an emblem part");
        }
    }

    void Skills()
    {
        Needs(d.skills, d.skillEffectRangeMasters, row => [row.skillEffectRangeMasterId]);
        Needs(d.skills, d.characterMasters, row => [row.characterMasterId]);
        Needs(d.skills, d.jobs, row => [row.jobId]);
        Needs(d.skills, d.skillMotionPatterns, row => [row.motionPatternId]);
        Needs(d.skillCharacterBonusMasters, d.characterMasters, row => [row.characterMasterId]);
        Needs(d.skillLevelMasters, d.souls, row => row.requiredSoulToNextLevelInfo.Select(soul => (int?)soul.soulId));
        var series = d.skillMotionEffects.Select(row => row.motionEffectSeriesId).ToHashSet();
        Needs(d.skills, series, row => row.motionEffectSeriesIds, "effect");
        Needs(d.skillEffectTypeMasters, series, row => row.motionEffectSeriesIds, "effect");
        Needs(d.skillMotionEffectSets, series, row => row.motionEffectSeriesIds, "effect");
        Needs(d.skillMotionCommonEffects, series, row => row.motionEffectSeriesIds, "effect");
        foreach (var skill in d.skills)
            if (skill.usableType != Skill.UsableType.Counter && !d.skillLevelMasters.Exists(row => row.rarity == skill.rarity && row.classType == skill.classType))
                draft.Fault(skill, $"no level table for rarity {skill.rarity}");
            else if (skill.name.Length > 7)
                draft.Fault(skill, "the name does not fit its card: seven letters at most");
        Needs(draft.World.skills.SelectMany(rules => rules.effects), d.skills, effect => [effect.skillId]);
        foreach (var type in Enum.GetValues<BattleCharacter.SkillEffectType>())
            if (!d.skillEffectTypeMasters.Exists(row => row.type == type))
                draft.Faults.Add($"effects.txt: nothing tells what {type} looks like");
    }

    void Gear()
    {
        Needs(d.battleItems, d.battleItemGradeMasters, row => [row.gradeId]);
        Needs(d.battleItems, d.passiveEffectMasters, row => [row.passiveEffectMasterId]);
        Needs(d.battleItems, d.characterMasters, row => row.canEquipCharacterMasterId == 0 ? [] : [row.canEquipCharacterMasterId]);
        Needs(d.battleItems, d.battleItemLevelGrowthValues.Select(point => point.growthTypeId).ToHashSet(), row => [row.levelGrowthTypeId], "experience curve");
        Needs(d.battleItems, d.battleItemParamGrowthValues.Select(point => point.growthTypeId).Append(0).ToHashSet(),
            row => [row.powerGrowthTypeId, row.techniqueGrowthTypeId, row.defenseGrowthTypeId], "curve");
        foreach (var grade in d.battleItemGradeMasters)
            if (d.battleItemLevelGrowthValues.Count(point => point.growthTypeId == grade.id) != grade.maxLevel + 1)
                draft.Fault(grade, $"the experience curve needs a value for each of {grade.maxLevel} levels and one more");
    }

    void Places()
    {
        Needs(d.spots, d.stages, row => [row.stageId]);
        Needs(d.spots, d.adventureBackgroundMasters, row => [row.adventureBackgroundId]);
        foreach (var spot in d.spots)
            if (!d.spotGradeMasters.Exists(row => row.gradeId == spot.gradeId))
                draft.Fault(spot, $"there is no grade {spot.gradeId}");
        Needs(draft.World.quests, d.stages, quest => quest.waves.Select(wave => (int?)wave.stageId));
        Needs(draft.World.quests, d.stageBackgrounds, quest => [quest.stageBackgroundId]);
        var drops = d.dropItemProducts.Select(row => row.productSeriesId).ToHashSet();
        Needs(d.questDropItemMasters, drops, row => Drops(row.dropItemNormalProductSeriesId, row.dropItemRareProductSeriesId), "series of drops");
        Needs(d.questEnemyDropItemMasters, drops, row => Drops(row.dropItemNormalProductSeriesId, row.dropItemRareProductSeriesId), "series of drops");
        Needs(draft.World.enemies, d.skills, enemy => enemy.skillIds.Select(id => (int?)id));
    }

    void Stories()
    {
        var scripts = draft.World.scripts.Select(script => script.id).ToHashSet();
        foreach (var scene in d.gameStoryMasters.Cast<StoryMaster>().Concat(d.characterStoryMasters).Concat(d.eventStoryMasters).Concat(d.factionStoryMasters))
            if (scene.adventureScriptId is { } script && !scripts.Contains(script))
                draft.Fault(scene, $"there is no script {script}");
        Needs(d.gameStoryMasters, d.characterStoryMasters, row => [row.unlockCharacterStoryMasterId]);
        Needs(d.characterStoryEpisodeMasters, d.characterMasters, row => [row.characterMasterId]);
        Needs(d.eventStoryEpisodeMasters, d.eventMasters, row => [row.eventMasterId]);
        Needs(d.factionStoryMasters, d.npcs, row => [row.npcId]);
        Needs(d.adventureFrameMasters, d.adventureFrameSetMasters, row => [row.adventureFrameSetId]);
    }

    void Goods()
    {
        Needs(d.gachas, d.items, row => [row.ticketItemId]);
        Needs(d.collections, d.items, row => [row.itemId]);
        Needs(d.collectionPartsList, d.items, row => [row.itemId]);
        Needs(d.collectionPartsList, d.collections, row => [row.collectionId]);
        Needs(d.collectionIncentives, d.collections, row => [row.collectionId]);
        Needs(d.collectionCards, d.skills, row => [row.skillId]);
        Needs(d.collectionCards, d.collectionCardTerms, row => [row.collectionCardTermId]);
        Needs(d.shopProductContents, d.shopProductMultis, row => [row.shopProductMultiId]);
        Needs(d.eventGachaMasters, d.gachas, row => [row.gachaId]);
        Needs(d.eventCollectionMasters, d.collections, row => [row.collectionId]);
        foreach (var key in d.constants.GroupBy(row => row.constantKey).Where(group => group.Count() > 1))
            draft.Fault(key.Last(), $"\"{key.Key}\" stands here twice");
    }

    /// <summary>"GachaTopScene?2" is the class of a screen and what it is opened with; a web address stands in "&lt;url&gt;".</summary>
    void Links<TRow>(IEnumerable<TRow> rows, Func<TRow, string?> link) where TRow : notnull
    {
        foreach (var row in rows)
            if (link(row) is { Length: > 0 } text && !text.Contains("<url>") && text.Split('?')[0] is var screen
                && typeof(SceneRoot).Assembly.GetType("Halvo." + screen)?.IsSubclassOf(typeof(SceneRoot)) != true)
                draft.Fault(row, $"there is no screen \"{screen}\"");
    }

    void Needs<TRow, TOther>(IEnumerable<TRow> rows, IReadOnlyCollection<TOther> others, Func<TRow, IEnumerable<int?>> ids)
        where TRow : notnull where TOther : Identifiable
    {
        var known = others.Select(other => other.id).ToHashSet();
        foreach (var row in rows)
            foreach (var id in ids(row))
                if (id is { } wanted && !known.Contains(wanted))
                    draft.Fault(row, $"there is no {typeof(TOther).Name} {wanted}");
    }

    void Needs<TRow>(IEnumerable<TRow> rows, HashSet<int> known, Func<TRow, IEnumerable<int>> numbers, string what) where TRow : notnull
    {
        foreach (var row in rows)
            foreach (var number in numbers(row))
                if (!known.Contains(number))
                    draft.Fault(row, $"there is no {what} {number}");
    }

    static IEnumerable<int> Drops(params int?[] series) => series.OfType<int>();

    void CheckProducts(IList rows)
    {
        foreach (var row in rows)
            if (row is Product product && !Exists(product))
                draft.Fault(row, $"there is no {product.productType} {product.productNumber}");
    }

    bool Exists(Product product)
    {
        var id = product.productNumber;
        return product.productType switch
        {
            Product.Type.Item => d.items.Exists(row => row.id == id),
            Product.Type.BattleItem => d.battleItems.Exists(row => row.id == id),
            Product.Type.Soul => d.souls.Exists(row => row.id == id),
            Product.Type.SkillCard => d.skills.Exists(row => row.id == id),
            Product.Type.UserSymbol => d.userSymbolMasters.Exists(row => row.id == id),
            Product.Type.Character => d.characterMasters.Exists(row => row.id == id),
            _ => id > 0,
        };
    }
}
