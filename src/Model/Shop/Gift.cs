/*
 * Names the orders and groups for gifts.
 */
namespace Halvo.Models.Data;

public static class Gift
{
    public enum SortType { CreatedAt = 1, ExpiresAt = 2 }

    /// <summary>
    /// UserGiftData.GetGiftCategory does not return UserSymbol or RecoverTirednessItem; unlisted
    /// product types become Item.
    /// </summary>
    public enum FilterType
    {
        Coin = 1, Stone = 2, GachaTicket = 3, BattleItem = 4, SkillCard = 5, Ruby = 6, CommonSoul = 7, Soul = 8, FeverItem = 9,
        Item = 10, UserSymbol = 11, RecoverTirednessItem = 12, StarPiece = 13
    }
}
