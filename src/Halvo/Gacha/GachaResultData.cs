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

    public void SetData(IReadOnlyList<AcquiredSkillCardData> acquiredSkillCards)
    {
        skills.Clear();
        foreach (var acquired in acquiredSkillCards)
            if (acquired is not { skillAmount: 0, starPieceAmount: 0, coinAmount: 0 }) skills.Add(new Skill(acquired));
    }

    /// <summary>What the player's state does not hold is left out: there would be nothing to show.</summary>
    public void SetData(IReadOnlyList<long> acquiredUserBattleItemIds, List<UserGiftData> gifts)
    {
        battleItems.Clear();
        foreach (var id in acquiredUserBattleItemIds)
            if (MyUserData.Instance?.userBattleItems.Find(item => item.id == id) is { } item) battleItems.Add(item);
        this.gifts = gifts;
    }

    public sealed class Skill(AcquiredSkillCardData param)
    {
        public SkillData? data { get; } = SkillData.Get(param.skillId);

        public SkillCardData? card { get; } = MyUserData.Instance?.skillCards.Find(card => card.skillId == param.skillId);

        public int starPieceAmount { get; } = param.starPieceAmount;

        public int coinAmount { get; } = param.coinAmount;

        public bool isConverted => starPieceAmount > 0 || coinAmount > 0;
    }
}
