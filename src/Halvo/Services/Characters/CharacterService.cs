/*
 * Sends the calls that change or read a character: gear, tiredness, skill deck and growth. A call
 * method hands the base class an Api value, a path and the cancellation token, and returns the
 * pending operation at once with its response type. Calls that go out by Post wrap their arguments
 * in a request record declared at the end of the class, while the two growth queries go out by Get
 * with a key and value pair instead. SaveDeck is the static way in: it turns a list of cards into
 * the eight ids that SkillDeckChange takes.
 */
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.ServiceModel;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class CharacterService : HalvoServiceBase<CharacterService.Api>
{
    /// <summary>
    /// These values tell the base class which call is being made. They are separate from the paths
    /// and can differ from them: GrowthLimit goes with a path that ends in limit_break.
    /// </summary>
    public enum Api
    {
        BattleItemEquip, BattleItemUnequip, BattleItemEquipAccessory, BattleItemRecommendEquip, BattleItemEquipVisual,
        TirednessRecover, SkillDeckChange, GrowthUnlocked, GrowthMax, GrowthUnlock, GrowthLimit, GrowthReceiveTutorialSouls,
    }

    /// <summary>
    /// The item is named by the user's own item id, not by a master id as in BattleItemEquipVisual.
    /// </summary>
    public Operation<CharacterBattleItemEquipResponse> BattleItemEquip(
        long characterId, long userBattleItemId, CancellationToken? cancellationToken = null) =>
        Post<CharacterBattleItemEquipResponse>(
            Api.BattleItemEquip, "api/character/battle_item/equip", new BattleItemEquipRequest(characterId, userBattleItemId), cancellationToken);

    /// <summary>
    /// Names the category to clear rather than an item, so the caller need not know which item is
    /// worn there.
    /// </summary>
    public Operation<CharacterBattleItemUnequipResponse> BattleItemUnequip(
        long characterId, BattleItem.CategoryType categoryType, CancellationToken? cancellationToken = null) =>
        Post<CharacterBattleItemUnequipResponse>(
            Api.BattleItemUnequip, "api/character/battle_item/unequip", new BattleItemUnequipRequest(characterId, categoryType), cancellationToken);

    /// <summary>All three slots as they shall be; null empties one.</summary>
    public Operation<CharacterBattleItemEquipAccessoryResponse> BattleItemEquipAccessory(
        long characterId, long? accessory1, long? accessory2, long? accessory3, CancellationToken? cancellationToken = null) =>
        Post<CharacterBattleItemEquipAccessoryResponse>(
            Api.BattleItemEquipAccessory, "api/character/battle_item/equip_accessory",
            new BattleItemEquipAccessoryRequest(characterId, accessory1, accessory2, accessory3),
            cancellationToken);

    /// <summary>
    /// Takes the ids that the caller has already picked; nothing is chosen or filtered here, and
    /// the list goes into the request as it is.
    /// </summary>
    public Operation<CharacterBattleItemRecommendEquipResponse> BattleItemRecommendEquip(
        long characterId, IReadOnlyList<long> userBattleItemIds, CancellationToken? cancellationToken = null) =>
        Post<CharacterBattleItemRecommendEquipResponse>(
            Api.BattleItemRecommendEquip, "api/character/battle_item/recommend_equip",
            new BattleItemRecommendEquipRequest(characterId, userBattleItemIds),
            cancellationToken);

    /// <summary>The gear that is shown, by master ids; null shows what is worn.</summary>
    public Operation<CharacterBattleItemEquipVisualResponse> BattleItemEquipVisual(
        long characterId, long? topsBattleItemId, long? bottomsBattleItemId, long? gloveBattleItemId, long? shoesBattleItemId,
        CancellationToken? cancellationToken = null) =>
        Post<CharacterBattleItemEquipVisualResponse>(
            Api.BattleItemEquipVisual, "api/character/battle_item/equip_visual",
            new BattleItemEquipVisualRequest(characterId, topsBattleItemId, bottomsBattleItemId, gloveBattleItemId, shoesBattleItemId),
            cancellationToken);

    /// <summary>
    /// Only the character is sent, so the amount recovered has to be learned from the response.
    /// </summary>
    public Operation<TirednessRecoverResponse> TirednessRecover(long characterId, CancellationToken? cancellationToken = null) =>
        Post<TirednessRecoverResponse>(
            Api.TirednessRecover, "api/character/tiredness/recover", new TirednessRecoverRequest(characterId), cancellationToken);

    /// <summary>
    /// The whole deck goes in one call, by position. All nine arguments are long, so the compiler
    /// does not notice a character id or card id in the wrong place. SaveDeck passes 0 for a place
    /// without a card.
    /// </summary>
    public Operation<CharacterSkillDeckChangeResponse> SkillDeckChange(
        long characterId, long skillCardId1, long skillCardId2, long skillCardId3, long skillCardId4, long skillCardId5, long skillCardId6,
        long skillCardId7, long skillCardId8, CancellationToken? cancellationToken = null) =>
        Post<CharacterSkillDeckChangeResponse>(
            Api.SkillDeckChange, "api/character/skill_deck/change",
            new SkillDeckChangeRequest(
                characterId, skillCardId1, skillCardId2, skillCardId3, skillCardId4, skillCardId5, skillCardId6, skillCardId7, skillCardId8),
            cancellationToken);

    /// <summary>
    /// A Get has no request record, so the argument travels as a pair. The key character_id is
    /// written out by hand and does not follow a renaming of the C# parameter.
    /// </summary>
    public Operation<CharacterGrowthUnlockedResponse> GrowthUnlocked(long characterId, CancellationToken? cancellationToken = null) =>
        Get<CharacterGrowthUnlockedResponse>(Api.GrowthUnlocked, "api/character/growth/unlocked", cancellationToken, ("character_id", characterId));

    /// <summary>
    /// Built like GrowthUnlocked, with the same key but its own path and response type.
    /// </summary>
    public Operation<CharacterGrowthMaxResponse> GrowthMax(long characterId, CancellationToken? cancellationToken = null) =>
        Get<CharacterGrowthMaxResponse>(Api.GrowthMax, "api/character/growth/max", cancellationToken, ("character_id", characterId));

    /// <summary>
    /// Several nodes can be unlocked in one call. These are master ids of type int, unlike the long
    /// ids of items and cards.
    /// </summary>
    public Operation<CharacterGrowthUnlockResponse> GrowthUnlock(
        long characterId, IReadOnlyList<int> growthTreeMasterIds, CancellationToken? cancellationToken = null) =>
        Post<CharacterGrowthUnlockResponse>(
            Api.GrowthUnlock, "api/character/growth/unlock", new GrowthUnlockRequest(characterId, growthTreeMasterIds), cancellationToken);

    /// <summary>
    /// The level is passed on unchanged, and both the path and the response type call this a limit
    /// break.
    /// </summary>
    public Operation<CharacterGrowthLimitBreakResponse> GrowthLimit(
        long characterId, int limitBreakLevel, CancellationToken? cancellationToken = null) =>
        Post<CharacterGrowthLimitBreakResponse>(
            Api.GrowthLimit, "api/character/growth/limit_break", new GrowthLimitRequest(characterId, limitBreakLevel), cancellationToken);

    /// <summary>
    /// Takes no character id, unlike the other calls here, so the request has no fields of its own.
    /// </summary>
    public Operation<CharacterGrowthReceiveTutorialSoulsResponse> GrowthReceiveTutorialSouls(CancellationToken? cancellationToken = null) =>
        Post<CharacterGrowthReceiveTutorialSoulsResponse>(
            Api.GrowthReceiveTutorialSouls, "api/character/growth/receive_tutorial_souls",
            new GrowthReceiveTutorialSoulsRequest(),
            cancellationToken);

    /// <summary>Saves the first eight places of a deck; a missing or empty one is emptied.</summary>
    public static Operation SaveDeck(long characterId, IReadOnlyList<SkillCardData?> cards)
    {
        // The service is looked up at call time, which lets static code save a deck without
        // holding an instance. The result is typed as a plain Operation: callers can wait for it
        // but do not get the typed response.
        return Services.Get<CharacterService>().SkillDeckChange(characterId, Card(0), Card(1), Card(2), Card(3), Card(4), Card(5), Card(6), Card(7));

        // A place past the end of the list and a null entry both give null, which becomes 0. Cards
        // with the ids 11, null and 13 are thus sent as 11, 0, 13, 0, 0, 0, 0, 0, and a ninth card
        // is not read.
        long Card(int place) => cards.ElementAtOrDefault(place)?.id ?? 0;
    }

    public sealed record BattleItemEquipRequest(long characterId, long userBattleItemId) : SessionRequest;

    public sealed record BattleItemUnequipRequest(long characterId, BattleItem.CategoryType categoryType) : SessionRequest;

    /// <summary>
    /// The slots are nullable, so an empty one is null here, whereas an empty deck place is 0.
    /// </summary>
    public sealed record BattleItemEquipAccessoryRequest(long characterId, long? accessory1, long? accessory2, long? accessory3) : SessionRequest;

    public sealed record BattleItemRecommendEquipRequest(long characterId, IReadOnlyList<long> userBattleItemIds) : SessionRequest;

    /// <summary>
    /// The four gear ids share one type, so their order has to match the call in
    /// BattleItemEquipVisual.
    /// </summary>
    public sealed record BattleItemEquipVisualRequest(
        long characterId, long? topsBattleItemId, long? bottomsBattleItemId, long? gloveBattleItemId, long? shoesBattleItemId) : SessionRequest;

    public sealed record TirednessRecoverRequest(long characterId) : SessionRequest;

    public sealed record SkillDeckChangeRequest(
        long characterId, long skillCardId1, long skillCardId2, long skillCardId3, long skillCardId4, long skillCardId5, long skillCardId6,
        long skillCardId7, long skillCardId8) : SessionRequest;

    /// <summary>
    /// Holds the caller's own list, not a copy, so leave that list unchanged until the operation
    /// has ended.
    /// </summary>
    public sealed record GrowthUnlockRequest(long characterId, IReadOnlyList<int> growthTreeMasterIds) : SessionRequest;

    public sealed record GrowthLimitRequest(long characterId, int limitBreakLevel) : SessionRequest;

    public sealed record GrowthReceiveTutorialSoulsRequest : SessionRequest;
}
