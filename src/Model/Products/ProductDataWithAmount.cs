using System;
using Halvo.Models.Data;
using Kind = Halvo.Models.Data.Product.Type;

namespace Halvo;

/// <summary>A product and how many of it: pieces, or bundles of coins, stones and rubies.</summary>
public class ProductDataWithAmount : ProductData
{
    public ProductDataWithAmount(Product.Type type, int productNumber, int amount, ProductParametersData? productParameters)
        : base(type, productNumber, productParameters) => this.amount = amount;

    public ProductDataWithAmount(ProductData product, int amount)
        : this(product.type, product.productNumber, amount, product.productParameters)
    {
    }

    public int amount { get; set; }

    /// <summary>Counted in bundles, each of which holds <see cref="ProductData.productNumber"/>.</summary>
    bool IsBundled => type is Kind.Coin or Kind.Stone or Kind.Ruby;

    bool IsTicket => GetItemData()?.category == Models.Data.Item.Category.GachaTicket;

    /// <summary>What things of this kind are counted in.</summary>
    string Unit => type switch
    {
        Kind.Coin or Kind.SkillCard => "枚",
        Kind.Item => IsTicket ? "枚" : "個",
        Kind.BattleItem or Kind.Stone or Kind.Soul or Kind.Ruby or Kind.UserSymbol => "個",
        _ => throw Undefined(),
    };

    /// <summary>"500枚", or "500枚x3" for three bundles.</summary>
    public string GetDisplayAmount() => !IsBundled ? amount + Unit : productNumber + Unit + (amount >= 2 ? "x" + amount : "");

    /// <summary>The level of a single piece of gear, else "x3"; nothing for a single thing.</summary>
    public string GetDisplayAmountWithoutUnit()
    {
        if (type == Kind.BattleItem && amount == 1)
        {
            var level = productParameters?.level ?? 1;
            return GetBattleItemData() is { } gear && level >= gear.GetMaxLevel() ? "Lv.MAX" : "Lv." + level;
        }
        var total = GetRewardAmount();
        return total < 2 ? "" : "x" + total;
    }

    /// <summary>For <see cref="GetRewardAmount"/>.</summary>
    public string GetRewardAmountFormat() => "{0:#,0}" + Unit;

    public int GetRewardAmount() => IsBundled ? productNumber * Math.Max(amount, 1) : amount;

    public void MultiplyAmount(int rate)
    {
        if (IsBundled) productNumber *= rate;
        else amount *= rate;
    }

    public bool HaveOneOrMore() => type switch
    {
        Kind.Coin or Kind.Stone or Kind.Ruby => amount > 1 || productNumber > 0,
        Kind.Item or Kind.BattleItem or Kind.Soul or Kind.SkillCard or Kind.UserSymbol => amount > 0,
        _ => throw Undefined(),
    };
}
