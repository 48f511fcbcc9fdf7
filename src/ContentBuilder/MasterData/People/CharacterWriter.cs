using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>
/// "character 11001 ren job=1 avatar=1001 moving=walker cool=7200" with "values", "gear", "ratios" and "tree" below.
/// The tree has a branch for each kind of growth.
/// </summary>
public static class CharacterWriter
{
    const int BranchLength = 5;
    static readonly string[] SoulOf = ["", "hp", "power", "technique", "defence", "equip", "skill"];

    public static void Write(Draft draft, SourceLine source)
    {
        var id = source.Int(1, "the number");
        var character = new CharacterMasterData
        {
            id = id,
            npcId = draft.Id(source.Word(2, "the person"), source),
            jobId = Needed(source, "job"),
            avatarMasterId = Needed(source, "avatar"),
            movingRangeId = draft.Id(source.Option("moving") ?? throw source.Fault("\"moving=\" is missing"), source),
            moveCoolTimeMs = Needed(source, "cool"),
            storySortOrder = draft.Document.characterMasters.Count + 1,
            healHpCorrectionRatio = 1,
            giveDamageCorrectionRatio = 1,
        };
        source.CheckOptions();
        draft.Add(draft.Document.characterMasters, character, source);
        var rules = new CharacterRules { characterMasterId = id };
        draft.World.characters.Add(rules);
        foreach (var line in source.Below.Select(line => line.Read()))
        {
            switch (line.Kind)
            {
                case "values":
                    (rules.hp, rules.power, rules.technique, rules.defense, rules.maxEquipCost) =
                        (Needed(line, "hp"), Needed(line, "power"), Needed(line, "technique"), Needed(line, "defense"), Needed(line, "cost"));
                    break;
                case "ratios":
                    character.healHpCorrectionRatio = Needed(line, "heal") / 100f;
                    character.giveDamageCorrectionRatio = Needed(line, "damage") / 100f;
                    character.defenseRate = Needed(line, "defense") / 100f;
                    break;
                case "gear":
                    SetGear(draft, character, line);
                    break;
                case "tree":
                    AddTree(draft, id, line);
                    break;
                default:
                    throw line.Fault($"a character has no \"{line.Kind}\"");
            }
            line.CheckOptions();
        }
    }

    static int Needed(SourceLine line, string name) => line.IntOption(name) ?? throw line.Fault($"\"{name}=\" is missing");

    static void SetGear(Draft draft, CharacterMasterData character, SourceLine line)
    {
        character.initialBattleItems = line.Words.Skip(1).Select(word => draft.Id(word, line))
            .Select(id => new CharacterInitialBattleItemData { battleItemId = id, categoryType = (BattleItem.CategoryType)(id / 100000) }).ToList();
        character.canChangeVisuals = Enum.GetValues<BattleItem.CategoryType>().Where(slot => slot != BattleItem.CategoryType.Accessory)
            .Select(slot => new CanChangeVisualData { categoryType = slot, canChange = true }).ToList();
        if (character.initialBattleItems.Select(gear => gear.categoryType).Distinct().Count() != 4)
            throw line.Fault("a character wears one gear in each of the four slots");
    }

    /// <summary>"tree hp=60 power=8 technique=8 defence=3 equip=5 skill=15101": what a node of each branch adds.</summary>
    static void AddTree(Draft draft, int characterId, SourceLine line)
    {
        var number = 0;
        foreach (var growth in Enum.GetValues<GrowthTree.GrowthType>())
        {
            var value = Needed(line, SoulOf[(int)growth]);
            var isSkill = growth == GrowthTree.GrowthType.Skill;
            int? parent = null;
            for (var step = 0; step < BranchLength; step++)
            {
                var id = characterId * 100 + ++number;
                draft.Add(draft.Document.growthTreeMasters, new GrowthTreeMasterData
                {
                    id = id,
                    characterMasterId = characterId,
                    growthType = growth,
                    skillId = isSkill ? value : null,
                    value = isSkill ? 1 : value + value * step / 4,
                    // The third and fourth node grow side by side
                    parentId = parent,
                    requiredSouls = Price(draft, growth, step, line),
                    requiredLimitBreakLevel = Math.Max(0, step - 2),
                }, line);
                parent = step == 2 ? parent : id;
            }
        }
        for (var level = 1; level <= 2; level++)
            draft.Add(draft.Document.limitBreakLevelMasters, new LimitBreakLevelMasterData
            {
                id = characterId * 10 + level,
                characterMasterId = characterId,
                level = level,
                requiredSouls = [Souls(draft, "limit0", 5 * level, line), Souls(draft, "common", 100 * level, line)],
            }, line);
    }

    static List<RequiredSoulData> Price(Draft draft, GrowthTree.GrowthType growth, int step, SourceLine line) =>
    [
        Souls(draft, SoulOf[(int)growth] + Math.Min(step / 2, 2), 4 + 2 * step, line),
        Souls(draft, "common", 10 + 15 * step, line),
    ];

    static RequiredSoulData Souls(Draft draft, string name, int amount, SourceLine line) =>
        new() { soulId = draft.Id(name, line), requiredAmount = amount };
}
