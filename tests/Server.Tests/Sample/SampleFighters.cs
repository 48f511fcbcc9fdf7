using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Server.Tests;

/// <summary>Characters 1 to 3 with a job each, 12 growth nodes, an exclusive card, eight cards of the job; 12 common cards; gear.</summary>
static class SampleFighters
{
    public static readonly int[] Masters = [1, 2, 3];

    public static int Exclusive(int character) => 1000 + character;

    static readonly BattleItem.CategoryType[] Slots = [BattleItem.CategoryType.Glove, BattleItem.CategoryType.Tops, BattleItem.CategoryType.Bottoms, BattleItem.CategoryType.Shoes];

    public static void Fill(ClientDataJsonResponse document, WorldDocument world)
    {
        document.avatarMasters.Add(new AvatarMasterData { id = 1, avatarType = Character.AvatarType.Medium });
        foreach (var id in Masters)
        {
            document.jobs.Add(new JobData { id = id, name = $"job {id}" });
            document.characterMasters.Add(new CharacterMasterData
            {
                id = id, jobId = id, npcId = id, avatarMasterId = 1,
                initialBattleItems = Slots.Select((slot, i) => new CharacterInitialBattleItemData { categoryType = slot, battleItemId = 1 + i }).ToList(),
                canChangeVisuals = Slots.Select(slot => new CanChangeVisualData { categoryType = slot, canChange = slot != BattleItem.CategoryType.Shoes }).ToList(),
            });
            world.characters.Add(new CharacterRules { characterMasterId = id, hp = 600, power = 100, technique = 100, defense = 30, maxEquipCost = 40 });
            AddNodes(document, id);
            AddSkill(document, world, Exclusive(id), 5, Skill.UsableType.Character, character: id);
            for (var i = 0; i < 8; i++) AddSkill(document, world, 2000 + id * 100 + i, 1 + i % 5, Skill.UsableType.Job, job: id);
        }
        for (var i = 0; i < 12; i++) AddSkill(document, world, 3000 + i, 1 + i % 5, Skill.UsableType.Common);
        for (var rarity = 1; rarity <= 5; rarity++)
            for (var level = 1; level <= 4; level++)
                document.skillLevelMasters.Add(new SkillLevelMasterData
                {
                    id = rarity * 10 + level, rarity = rarity, classType = 1, level = level, requiredTotalSkillCardCount = 1 + (level - 1) * 3,
                    requiredCoinToNextLevel = level * 100, requiredSoulToNextLevelInfo = level > 2 ? [new RequiredSoulData { soulId = 1, requiredAmount = 5 }] : [],
                });
        AddGear(document);
    }

    static void AddNodes(ClientDataJsonResponse document, int character)
    {
        for (var i = 0; i < 12; i++)
            document.growthTreeMasters.Add(new GrowthTreeMasterData
            {
                id = character * 100 + i, characterMasterId = character, growthType = (GrowthTree.GrowthType)(1 + i % 6), value = 10,
                skillId = i % 6 == 5 ? Exclusive(character) : null, parentId = i == 0 ? null : character * 100 + i - 1,
                requiredSouls = [new RequiredSoulData { soulId = 1, requiredAmount = 10 + i }], requiredLimitBreakLevel = i < 10 ? 0 : 1,
            });
        document.limitBreakLevelMasters.Add(new LimitBreakLevelMasterData
        {
            id = character, characterMasterId = character, level = 1, requiredSouls = [new RequiredSoulData { soulId = 2, requiredAmount = 1 }],
        });
    }

    static void AddSkill(ClientDataJsonResponse document, WorldDocument world, int id, int rarity, Skill.UsableType usable, int? character = null, int? job = null)
    {
        document.skills.Add(new SkillData { id = id, name = $"skill {id}", rarity = rarity, classType = 1, usableType = usable, characterMasterId = character, jobId = job, consumeAp = 2 });
        world.skills.Add(new SkillRules { skillId = id, valueType = Skill.ValueType.Power, values = [100, 120, 140, 160], bonusValues = [110, 130, 150, 170], effects = [] });
    }

    /// <summary>1 to 4 are initial gear, 10 to 29 five of each slot, 30 to 34 accessories.</summary>
    static void AddGear(ClientDataJsonResponse document)
    {
        IEnumerable<(int Id, BattleItem.CategoryType Slot)> kinds =
        [
            .. Slots.Select((slot, i) => (1 + i, slot)), .. Enumerable.Range(0, 20).Select(i => (10 + i, Slots[i % 4])),
            .. Enumerable.Range(0, 5).Select(i => (30 + i, BattleItem.CategoryType.Accessory)),
        ];
        foreach (var (id, slot) in kinds)
            document.battleItems.Add(new BattleItemData
            {
                id = id, name = $"gear {id}", categoryType = slot, rarity = 1 + id % 5, priceForSell = id < 10 ? 0 : 100 + id, gradeId = 1, levelGrowthTypeId = 1, power = id,
                powerGrowthTypeId = 1, equipCost = id < 10 ? 0 : 8, passiveEffectSlotNum = 2, isProtected = id < 10,
                avatarType = id == 28 ? Character.AvatarType.Girl : Character.AvatarType.None, canEquipCharacterMasterId = id == 29 ? 2 : 0,
            });
        document.battleItemGradeMasters.Add(new BattleItemGradeMasterData { id = 1, maxLevel = 5, enhanceGainingExp = 60, enhanceRequiredCoin = 30 });
        for (var level = 1; level <= 6; level++)
        {
            document.battleItemLevelGrowthValues.Add(new BattleItemLevelGrowthValueData { id = level, growthTypeId = 1, level = level, value = (level - 1) * 100 });
            document.battleItemParamGrowthValues.Add(new BattleItemParamGrowthValueData { id = level, growthTypeId = 1, level = level, value = level - 1 });
        }
        document.battleItemPassiveEffectSets.Add(new BattleItemPassiveEffectSetData { id = 1, setId = 1, battleItemLevel = 1, passiveEffectLevelMasterId1 = 1 });
        document.battleItemPassiveEffectSets.Add(new BattleItemPassiveEffectSetData { id = 2, setId = 1, battleItemLevel = 3, passiveEffectLevelMasterId2 = 2 });
    }
}
