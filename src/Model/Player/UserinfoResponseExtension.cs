/*
 * Answers questions about a loaded UserinfoResponse: which characters were last used, what role
 * the player has in the team, and how much of something is owned. Results are worked out afresh on
 * each call and not stored here. The role checks build on one another, up to CanTeamTransfer, and
 * treat a missing team as an ordinary case.
 */
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

public static class UserinfoResponseExtension
{
    public const string NoTeam = "チーム未所属";

    /// <summary>
    /// Null when no character has the id.
    /// </summary>
    public static CharacterLargeData? GetCharacterFromId(this UserinfoResponse userInfo, long characterId) =>
        userInfo.characters.Find(character => character.id == characterId);

    public static List<long> GetCharacterIds(this UserinfoResponse userInfo) => userInfo.characters.ConvertAll(character => character.id);

    /// <summary>
    /// Keeps the order and length of the saved history: an id that the player does not have becomes
    /// a null entry instead of being dropped.
    /// </summary>
    public static List<CharacterLargeData?> GetLastUseCharacters(this UserinfoResponse userInfo) =>
        MyUserData.LoadCharacterHistory(MyUserData.CharacterDeckHistoryKey.LastUse).ConvertAll(userInfo.GetCharacterFromId);

    public static List<SkillCardData> GetSkillDeckByCharacterId(this UserinfoResponse userInfo, long characterId) =>
        userInfo.skillCards.FindAll(card => card.equippedCharacterId == characterId);

    /// <summary>
    /// False without a team, and CanTeamTransfer relies on that: a player with no team passes at
    /// once, and a leader is sure to have a team whose userNum can be read.
    /// </summary>
    public static bool GetIsLeader(this UserinfoResponse userInfo) => userInfo.team?.GetIsLeader(userInfo.user.id) ?? false;

    public static bool GetIsSubLeader(this UserinfoResponse userInfo) => userInfo.team?.GetIsSubLeader(userInfo.user.id) ?? false;

    public static bool GetIsLeaderOrSubLeader(this UserinfoResponse userInfo) => userInfo.GetIsLeader() || userInfo.GetIsSubLeader();

    /// <summary>A leader may leave only a team without other members.</summary>
    public static bool CanTeamTransfer(this UserinfoResponse userInfo) => !userInfo.GetIsLeader() || userInfo.team!.userNum < 2;

    public static string GetTeamName(this UserinfoResponse userInfo) => userInfo.team?.name ?? NoTeam;

    public static FactionData? GetFactionData(this UserinfoResponse userInfo) => FactionData.Get(userInfo.user?.factionId);

    public static string GetFactionName(this UserinfoResponse userInfo) => userInfo.GetFactionData()?.name ?? "連合未所属";

    public static int GetDrinkHavingAmount(this UserinfoResponse userInfo) => userInfo.GetHavingAmount(Item.Category.RecoverTirednessItem);

    public static int GetFiveStarPieceHavingAmount(this UserinfoResponse userInfo) => userInfo.GetHavingAmount(Item.Category.StarPiece);

    /// <summary>Whether these pieces of gear are all that is left of one that some character shows.</summary>
    public static bool IsAnyBattleItemAllNeeded(this UserinfoResponse userInfo, IReadOnlyCollection<UserBattleItemData> userBattleItems)
    {
        // A set, so an item shown by several characters counts once.
        var shown = userInfo.characters.SelectMany(character => character.GetEquippedVisualBattleItemIds()).ToHashSet();
        // Compares copies per battleItemId. If two copies of a shown item are owned, passing one
        // gives 1 >= 2, false, and passing both gives 2 >= 2, true. Items that nobody shows are
        // dropped first, and an empty collection gives false.
        return userBattleItems.Where(item => shown.Contains(item.battleItemId)).GroupBy(item => item.battleItemId)
            .Any(group => group.Count() >= userInfo.userBattleItems.Count(item => item.battleItemId == group.Key));
    }

    /// <summary>
    /// Adds up all stacks of the category. An item without a master row matches no category and is
    /// left out; a sum beyond the int range throws.
    /// </summary>
    private static int GetHavingAmount(this UserinfoResponse userInfo, Item.Category category) =>
        userInfo.userItems.Where(item => item.itemMaster?.category == category).Sum(item => item.havingAmount);
}
