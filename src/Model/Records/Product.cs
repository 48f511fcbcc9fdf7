namespace Halvo.Models.Data;

/// <summary>Anything the game hands to a player.</summary>
public interface Product
{
    /// <summary>The id of the product's master row; for currencies the quantity of one bundle.</summary>
    int productNumber { get; }
    Type productType { get; }
    ProductParametersData? productParameters { get; }
    /// <summary>Pieces; for currencies bundles, a count below 1 counting as 1.</summary>
    int amount { get; }

    public enum Type
    {
        Coin = 1, Item = 2, BattleItem = 3, Stone = 4, Soul = 5, SkillCard = 6, Ruby = 7, UserSymbol = 8, Character = 9
    }

    /// <summary>Why a product was not, or not wholly, delivered. What overflows goes to the present box.</summary>
    public enum WarnType
    {
        None = 1, Expired = 2, BattleItemOverflow = 3, CoinOverflow = 4, StoneOverflow = 5, GachaTicketOverflow = 6,
        RubyOverflow = 7, CommonSoulOverflow = 8, SoulOverflow = 9, FeverItemOverflow = 10, ItemOverflow = 11,
        UserSymbolOverflow = 12, SkillCardOverflow = 13, StarPieceOverflow = 14, CharacterOverflow = 15
    }

    public enum DropItemBackLightColorType { White = 1, Yellow = 2, Rainbow = 3 }
}

public class ProductParametersData
{
    public int? level { get; set; }

    public void SetLevel(int? level) => this.level = level;
}
