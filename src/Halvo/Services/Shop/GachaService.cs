/*
 * Draws skill cards and battle items from a gacha for stones or tickets, and reads a gacha's
 * contents and the player's draw counts. Draws go out through Post with a record body, lists
 * through Get. Skill card draws share one response type and battle item draws another, so a result
 * can be handled alike whichever currency paid for it. The draw methods do not touch MyUserData;
 * its counts follow when UpdateUserGachaDrawList fetches the list and passes it on.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class GachaService : HalvoServiceBase<GachaService.Api>
{
    public enum Api
    {
        SkillCardTutorialDrawByStone, SkillCardDrawByStone, SkillCardDrawByTicket, SkillCardContentList, BattleItemDrawByStone,
        BattleItemDrawByTicket, BattleItemContentList, UserGachaDrawList,
    }

    /// <summary>
    /// Returns the same response type as the ordinary skill card draws, so the result can take the
    /// same route. The tutorial draw exists for stones and has no ticket counterpart here.
    /// </summary>
    public Operation<GachaSkillCardDrawResponse> SkillCardTutorialDrawByStone(int gachaId, CancellationToken? cancellationToken = null) =>
        Post<GachaSkillCardDrawResponse>(
            Api.SkillCardTutorialDrawByStone, "api/gacha/skill_card/tutorial_draw_by_stone",
            new SkillCardTutorialDrawByStoneRequest(gachaId),
            cancellationToken);

    /// <summary>
    /// Takes no flag for a multiple draw, unlike the battle item methods, so the caller has no say
    /// in the number of cards.
    /// </summary>
    public Operation<GachaSkillCardDrawResponse> SkillCardDrawByStone(int gachaId, CancellationToken? cancellationToken = null) =>
        Post<GachaSkillCardDrawResponse>(
            Api.SkillCardDrawByStone, "api/gacha/skill_card/draw_by_stone", new SkillCardDrawByStoneRequest(gachaId), cancellationToken);

    public Operation<GachaSkillCardDrawResponse> SkillCardDrawByTicket(int gachaId, CancellationToken? cancellationToken = null) =>
        Post<GachaSkillCardDrawResponse>(
            Api.SkillCardDrawByTicket, "api/gacha/skill_card/draw_by_ticket", new SkillCardDrawByTicketRequest(gachaId), cancellationToken);

    public Operation<GachaSkillCardContentListResponse> SkillCardContentList(int gachaId, CancellationToken? cancellationToken = null) =>
        Get<GachaSkillCardContentListResponse>(Api.SkillCardContentList, "api/gacha/skill_card/content_list", cancellationToken,
            ("gacha_id", gachaId));

    /// <summary>
    /// A single or multiple draw is chosen by the flag alone; the number of items in a multiple
    /// draw is not sent.
    /// </summary>
    public Operation<GachaBattleItemDrawResponse> BattleItemDrawByStone(int gachaId, bool isMultiple, CancellationToken? cancellationToken = null) =>
        Post<GachaBattleItemDrawResponse>(
            Api.BattleItemDrawByStone, "api/gacha/battle_item/draw_by_stone",
            new BattleItemDrawByStoneRequest(gachaId, isMultiple),
            cancellationToken);

    public Operation<GachaBattleItemDrawResponse> BattleItemDrawByTicket(int gachaId, bool isMultiple, CancellationToken? cancellationToken = null) =>
        Post<GachaBattleItemDrawResponse>(
            Api.BattleItemDrawByTicket, "api/gacha/battle_item/draw_by_ticket",
            new BattleItemDrawByTicketRequest(gachaId, isMultiple),
            cancellationToken);

    public Operation<GachaBattleItemContentListResponse> BattleItemContentList(int gachaId, CancellationToken? cancellationToken = null) =>
        Get<GachaBattleItemContentListResponse>(Api.BattleItemContentList, "api/gacha/battle_item/content_list", cancellationToken,
            ("gacha_id", gachaId));

    /// <summary>
    /// Leaves MyUserData as it is, and can be given a cancellation token. UpdateUserGachaDrawList
    /// calls it without one, so a caller that needs the local update cannot cancel it that way.
    /// </summary>
    public Operation<UserGachaDrawListResponse> UserGachaDrawList(CancellationToken? cancellationToken = null) =>
        Get<UserGachaDrawListResponse>(Api.UserGachaDrawList, "api/gacha/user_gacha_draw_list", cancellationToken);

    /// <summary>The player's draw counts, which <see cref="MyUserData"/> has taken over before the caller gets them.</summary>
    public Operation<UserGachaDrawListResponse> UpdateUserGachaDrawList() =>
        UserGachaDrawList().ContinueWith(call => MyUserData.UpdateGachaDraw(call.Result.userGachaDrawList));

    /// <summary>
    /// Shares its shape with the other two skill card records, but record equality also compares
    /// the type, so two of different types are unequal even with the same gachaId.
    /// </summary>
    public sealed record SkillCardTutorialDrawByStoneRequest(int gachaId) : SessionRequest;

    public sealed record SkillCardDrawByStoneRequest(int gachaId) : SessionRequest;

    public sealed record SkillCardDrawByTicketRequest(int gachaId) : SessionRequest;

    public sealed record BattleItemDrawByStoneRequest(int gachaId, bool isMultiple) : SessionRequest;

    public sealed record BattleItemDrawByTicketRequest(int gachaId, bool isMultiple) : SessionRequest;
}
