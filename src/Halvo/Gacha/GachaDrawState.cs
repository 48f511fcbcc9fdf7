/*
 * Stores the latest draw so that its result can still be shown after an interruption. GachaProcess
 * calls Keep when the server has answered and before the show begins, and its CatchUp calls Take.
 * Take turns the stored ids back into a GachaResultData for the current player.
 */
using System.Collections.Generic;
using Ardun.Data;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The latest draw, kept until its shelf was seen: whoever was cut off during the show finds it at the next visit.</summary>
public sealed class GachaDrawState : HalvoStateBase
{
    public long userId { get; set; }

    public int gachaId { get; set; }

    public bool isMultipleLot { get; set; }

    /// <summary>What the player had before.</summary>
    public HashSet<int> hasBattleItemIds { get; set; } = [];

    public HashSet<int> hasSkillIds { get; set; } = [];

    public List<AcquiredSkillCardData> acquiredSkillCards { get; set; } = [];

    public List<long> acquiredUserBattleItemIds { get; set; } = [];

    public List<UserGiftData> acquiredUserGifts { get; set; } = [];

    public static void Keep(GachaResultData result, List<AcquiredSkillCardData> cards, List<long> gear, List<UserGiftData> gifts) => new GachaDrawState
    {
        userId = MyUserData.Instance?.user.id ?? 0,
        gachaId = result.gachaData.id,
        isMultipleLot = result.isMultipleLot,
        hasBattleItemIds = result.hasBattleItemIds,
        hasSkillIds = result.hasSkillIds,
        acquiredSkillCards = cards,
        acquiredUserBattleItemIds = gear,
        acquiredUserGifts = gifts,
    }.Save();

    /// <summary>It is given once; null when there is nothing to catch up on.</summary>
    public static GachaResultData? Take()
    {
        var state = RestoreOrNull<GachaDrawState>("default", "前回のガチャ結果を読み込めませんでした");
        if (state == null) return null;
        // Removed before the checks, so a draw that fails them is not tried again at the next
        // visit.
        state.Remove();
        // Without a player the id is null and differs from every stored number, even from the 0
        // that Keep writes in that case.
        if (state.userId != MyUserData.Instance?.user.id || GachaData.Get(state.gachaId) is not { } gacha) return null;
        var result = new GachaResultData(gacha, state.isMultipleLot);
        // The new result holds what the player owns now, perhaps with the drawn things already in
        // it. Owned now 1, 2, 3 and before 1, 2 leaves 1, 2, so 3 still counts as new.
        result.hasBattleItemIds.IntersectWith(state.hasBattleItemIds);
        result.hasSkillIds.IntersectWith(state.hasSkillIds);
        if (gacha.contentType == Gacha.ContentType.BattleItem) result.SetData(state.acquiredUserBattleItemIds, state.acquiredUserGifts);
        else result.SetData(state.acquiredSkillCards);
        return result.skills.Count + result.gear.Count > 0 ? result : null;
    }

    public override IResumable Resume() => this;

    public override void Dispose()
    {
    }
}
