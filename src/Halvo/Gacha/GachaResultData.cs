using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One draw, from the question to the shelf with what it gave. Made before the draw, it remembers what the player had.</summary>
public sealed class GachaResultData
{
    public GachaResultData(GachaData gachaData, bool isMultipleLot)
    {
        (this.gachaData, this.isMultipleLot) = (gachaData, isMultipleLot);
        if (MyUserData.Instance is not { } player) return;
        if (gachaData.contentType == Gacha.ContentType.BattleItem) hasBattleItemIds.UnionWith(player.userBattleItems.Select(item => item.battleItemId));
        if (gachaData.contentType == Gacha.ContentType.SkillCard) hasSkillIds.UnionWith(player.skillCards.Select(card => card.skillId));
    }

    public GachaData gachaData { get; }

    public bool isMultipleLot { get; }

    public List<UserBattleItemData> battleItems { get; } = [];

    /// <summary>Gear that found no room and waits in the present box.</summary>
    public List<UserGiftData> gifts { get; private set; } = [];

    public List<Skill> skills { get; } = [];

    public HashSet<int> hasBattleItemIds { get; } = [];

    public HashSet<int> hasSkillIds { get; } = [];

    /// <summary>All gear, what was kept first.</summary>
    public List<BattleItemData> gear =>
        [.. battleItems.Select(item => item.battleItemData).Concat(gifts.Select(GearOf)).OfType<BattleItemData>()];

    public static BattleItemData? GearOf(UserGiftData gift) => gift.productType == Product.Type.BattleItem ? BattleItemData.Get(gift.productNumber) : null;

    /// <summary>What neither the master data nor the player's state knows is left out: there would be nothing to show.</summary>
    public void SetData(IReadOnlyList<AcquiredSkillCardData> acquiredSkillCards)
    {
        skills.Clear();
        foreach (var acquired in acquiredSkillCards)
        {
            if (acquired is { skillAmount: 0, starPieceAmount: 0, coinAmount: 0 }) continue;
            var card = MyUserData.Instance?.skillCards.Find(owned => owned.skillId == acquired.skillId);
            if (SkillData.Get(acquired.skillId) is { } data && card != null) skills.Add(new Skill(data, card, acquired.starPieceAmount, acquired.coinAmount));
        }
    }

    public void SetData(IReadOnlyList<long> acquiredUserBattleItemIds, List<UserGiftData> gifts)
    {
        battleItems.Clear();
        foreach (var id in acquiredUserBattleItemIds)
            if (MyUserData.Instance?.userBattleItems.Find(item => item.id == id) is { } item) battleItems.Add(item);
        this.gifts = gifts;
    }

    /// <summary>How many of its kind were collected when each card came: several copies of one count up to what the player has now.</summary>
    public int[] GetCollectedCounts()
    {
        var counts = new Dictionary<int, int>();
        foreach (var skill in skills)
        {
            if (counts.TryAdd(skill.data.id, skill.card.totalGotCount ?? 0)) continue;
            if (!skill.isConverted && counts[skill.data.id] > 0) counts[skill.data.id]--;
        }
        var result = new int[skills.Count];
        for (var i = 0; i < result.Length; i++)
        {
            result[i] = counts[skills[i].data.id];
            if (!skills[i].isConverted) counts[skills[i].data.id]++;
        }
        return result;
    }

    /// <param name="card">The player's own, as it is now.</param>
    /// <param name="starPieceAmount">What the card was turned into when there were enough of it.</param>
    public sealed record Skill(SkillData data, SkillCardData card, int starPieceAmount, int coinAmount)
    {
        public bool isConverted => starPieceAmount > 0 || coinAmount > 0;
    }
}
