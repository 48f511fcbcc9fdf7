using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The best that a character can wear within his limit: first four pieces of clothing that fit together, then accessories for what is left.
/// What counts depends on his deck.
/// </summary>
public sealed class GearRecommendation
{
    /// <summary>So many pieces of each kind take part in the search.</summary>
    const int Range = 10;

    const int AccessoryPlaces = 3;

    static readonly BattleItem.CategoryType[] clothes = [BattleItem.CategoryType.Tops, BattleItem.CategoryType.Glove, BattleItem.CategoryType.Bottoms, BattleItem.CategoryType.Shoes];

    readonly UserinfoResponse player;
    readonly CharacterLargeData character;
    readonly float defenseRate;
    readonly float powerRate;
    readonly float techniqueRate;

    public GearRecommendation(UserinfoResponse player, CharacterLargeData character)
    {
        (this.player, this.character) = (player, character);
        var deck = player.GetSkillDeckByCharacterId(character.id);
        defenseRate = character.characterMaster!.defenseRate;
        powerRate = 0.25f * deck.Count(static card => card.skillValueType == Skill.ValueType.Power);
        techniqueRate = 0.25f * deck.Count(static card => card.skillValueType == Skill.ValueType.Technique);
        Clothes = ChooseClothes();
        Accessories = ChooseAccessories(character.maxEquipCost - Clothes.Sum(static item => item?.equipCost ?? 0));
    }

    /// <summary>Tops, glove, bottoms, shoes; null where nothing is worn.</summary>
    public IReadOnlyList<UserBattleItemData?> Clothes { get; }

    public IReadOnlyList<UserBattleItemData> Accessories { get; }

    public List<long> Ids => [.. Clothes.OfType<UserBattleItemData>().Concat(Accessories).Select(static item => item.id)];

    int Score(UserBattleItemData item) => item.GetRecommendEvalValue(defenseRate, powerRate, techniqueRate);

    bool IsEligible(UserBattleItemData item, BattleItem.CategoryType category) => item.battleItemData is { } gear && gear.categoryType == category
        && (gear.avatarType == Character.AvatarType.None || gear.avatarType == character.avatarMaster?.avatarType)
        && (item.equippedCharacterId == 0 || item.equippedCharacterId == character.id)
        && (gear.canEquipCharacterMasterId == 0 || gear.canEquipCharacterMasterId == character.characterMasterId);

    List<UserBattleItemData?> Candidates(BattleItem.CategoryType category)
    {
        List<UserBattleItemData?> found = [.. player.userBattleItems.Where(item => IsEligible(item, category))
            .OrderByDescending(Score).ThenByDescending(static item => item.battleItemId).Take(Range)];
        var initial = character.characterMaster!.initialBattleItems?.Find(row => row.categoryType == category)?.battleItemId;
        if (player.userBattleItems.Find(item => item.battleItemId == initial) is { } first && !found.Contains(first)) found.Add(first);
        found.Add(null);
        return found;
    }

    UserBattleItemData?[] ChooseClothes()
    {
        var lists = Array.ConvertAll(clothes, category => Candidates(category).ConvertAll(item => (Item: item, Score: item == null ? 0 : Score(item), Cost: item?.equipCost ?? 0)));
        var best = new UserBattleItemData?[clothes.Length];
        var (bestIsFull, bestScore, bestKey) = (false, int.MinValue, "");
        foreach (var tops in lists[0])
        foreach (var glove in lists[1])
        foreach (var bottoms in lists[2])
        foreach (var shoes in lists[3])
        {
            if (tops.Cost + glove.Cost + bottoms.Cost + shoes.Cost > character.maxEquipCost) continue;
            var isFull = tops.Item != null && glove.Item != null && bottoms.Item != null && shoes.Item != null;
            var score = tops.Score + glove.Score + bottoms.Score + shoes.Score;
            // A full outfit goes before any other.
            if (bestIsFull && !isFull || bestIsFull == isFull && score < bestScore) continue;
            var key = $"{tops.Item?.id ?? 0}-{glove.Item?.id ?? 0}-{bottoms.Item?.id ?? 0}-{shoes.Item?.id ?? 0}";
            if (bestIsFull == isFull && score == bestScore && string.CompareOrdinal(key, bestKey) <= 0) continue;
            (best, bestIsFull, bestScore, bestKey) = ([tops.Item, glove.Item, bottoms.Item, shoes.Item], isFull, score, key);
        }
        return best;
    }

    List<UserBattleItemData> ChooseAccessories(int budget)
    {
        var taken = new List<UserBattleItemData>();
        foreach (var item in player.userBattleItems.Where(item => IsEligible(item, BattleItem.CategoryType.Accessory)).OrderByDescending(Score).ThenByDescending(static item => item.id))
        {
            if (taken.Count == AccessoryPlaces) break;
            if (item.equipCost >= budget) continue;
            taken.Add(item);
            budget -= item.equipCost;
        }
        return taken;
    }
}
