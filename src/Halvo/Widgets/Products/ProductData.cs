using Halvo.Models.Data;

namespace Halvo;

/// <summary>A thing that the player can receive, own or buy, as screens show it.</summary>
public partial class ProductData
{
    public delegate void OnCloseDetail();

    public ProductData(Product.Type type, int productNumber, ProductParametersData? productParameters = null)
    {
        this.type = type;
        this.productNumber = productNumber;
        this.productParameters = productParameters;
    }

    public ProductData(ItemData item) : this(Product.Type.Item, item.id)
    {
    }

    public ProductData(BattleItemData gear) : this(Product.Type.BattleItem, gear.id)
    {
    }

    public ProductData(UserBattleItemData gear) : this(Product.Type.BattleItem, gear.battleItemId, new ProductParametersData { level = gear.level })
    {
    }

    public ProductData(SoulData soul) : this(Product.Type.Soul, soul.id)
    {
    }

    public Product.Type type { get; set; }

    /// <summary>The id of the master row; for coins, stones and rubies the quantity of one bundle.</summary>
    public int productNumber { get; set; }

    public ProductParametersData? productParameters { get; set; }

    public ItemData? GetItemData() => type == Product.Type.Item ? ItemData.Get(productNumber) : null;

    public BattleItemData? GetBattleItemData() => type == Product.Type.BattleItem ? BattleItemData.Get(productNumber) : null;

    public SoulData? GetSoulData() => type == Product.Type.Soul ? SoulData.Get(productNumber) : null;

    public SkillData? GetSkillData() => type == Product.Type.SkillCard ? SkillData.Get(productNumber) : null;

    public UserSymbolMasterData? GetUserSymbolMasterData() => type == Product.Type.UserSymbol ? UserSymbolMasterData.Get(productNumber) : null;

    public CharacterMasterData? GetCharacterMasterdata() => type == Product.Type.Character ? CharacterMasterData.Get(productNumber) : null;
}
