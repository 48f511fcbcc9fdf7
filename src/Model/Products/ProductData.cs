/*
 * Names and describes a product from two values, its type and its productNumber. The constructors
 * turn an item, a piece of gear or a soul into that pair, and the lookup methods turn the pair
 * back into a master row if the type fits. GetName and GetExplanation switch on the type and draw
 * on such rows, while coins, stones and rubies need none, as their number is a quantity. Nothing
 * is cached, so a change to type or productNumber shows on the next call.
 */
using System;
using Halvo.Models.Data;
using Kind = Halvo.Models.Data.Product.Type;

namespace Halvo;

/// <summary>A thing that the player can receive, own or buy, as screens show it.</summary>
public class ProductData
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

    /// <summary>
    /// Keeps the level of the owned piece. The constructor from BattleItemData leaves it unset, and
    /// ProductDataWithAmount then shows level 1.
    /// </summary>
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

    /// <summary>
    /// A number means nothing without its type, so the type is tested first: 5 may be an id in the
    /// item table and in the soul table too. Callers must expect null, here and from the similar
    /// lookups below.
    /// </summary>
    public ItemData? GetItemData() => type == Product.Type.Item ? ItemData.Get(productNumber) : null;

    public BattleItemData? GetBattleItemData() => type == Product.Type.BattleItem ? BattleItemData.Get(productNumber) : null;

    public SoulData? GetSoulData() => type == Product.Type.Soul ? SoulData.Get(productNumber) : null;

    public SkillData? GetSkillData() => type == Product.Type.SkillCard ? SkillData.Get(productNumber) : null;

    public UserSymbolMasterData? GetUserSymbolMasterData() => type == Product.Type.UserSymbol ? UserSymbolMasterData.Get(productNumber) : null;

    public CharacterMasterData? GetCharacterMasterdata() => type == Product.Type.Character ? CharacterMasterData.Get(productNumber) : null;

    /// <summary>
    /// A row that is not found gives an empty name, but a type without an arm of its own throws:
    /// the ?? replaces null results, not exceptions.
    /// </summary>
    public string GetName() => type switch
    {
        Kind.Coin => "コイン",
        Kind.Stone => "ストーン",
        Kind.Ruby => "ルビー",
        Kind.Item => GetItemData()?.name,
        Kind.BattleItem => GetBattleItemData()?.name,
        Kind.Soul => GetSoulData()?.name,
        Kind.SkillCard => GetSkillData()?.name,
        Kind.UserSymbol => GetUserSymbolMasterData()?.name,
        Kind.Character => GetCharacterMasterdata()?.npc?.name,
        _ => throw Undefined(),
    } ?? "";

    /// <summary>Characters have none.</summary>
    public string GetExplanation() => type switch
    {
        Kind.Coin => FormattableString.Invariant($"コイン{productNumber:#,0}枚"),
        Kind.Stone => $"ストーン{productNumber}個",
        Kind.Ruby => MasterData.rubyDescription,
        Kind.Item => GetItemData()?.explanation,
        Kind.BattleItem => GetBattleItemData()?.explanation,
        Kind.Soul => GetSoulData()?.explanation,
        Kind.SkillCard => SkillEffectMasterData.Find(productNumber, 1)?.explanation,
        Kind.UserSymbol => GetUserSymbolMasterData()?.description,
        _ => throw Undefined(),
    } ?? "";

    /// <summary>
    /// Returns the exception for the caller to throw, so it can serve as a switch arm here and in
    /// the derived class. Character has an arm in GetName but not in GetExplanation, which
    /// therefore throws for it.
    /// </summary>
    protected static InvalidOperationException Undefined() => new("Undefined Product Type");
}
