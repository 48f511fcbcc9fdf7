using System.Collections.Generic;
using System.Globalization;
using Ardun.Data;
using Halvo.Models.Data;
using Xunit;
using Kind = Halvo.Models.Data.Product.Type;

namespace Halvo.Tests.Widgets;

public sealed class ProductTests : WidgetTest
{
    public ProductTests()
    {
        new List<ItemData>
        {
            new() { id = 1, name = "切符", category = Item.Category.GachaTicket, explanation = "" },
            new() { id = 2, name = "おにぎり", category = Item.Category.Fever, explanation = "" },
        }.CreateTable();
        new List<BattleItemData> { new() { id = 5, name = "手袋", gradeId = 1 } }.CreateTable();
        new List<BattleItemGradeMasterData> { new() { id = 1, maxLevel = 10 } }.CreateTable();
    }

    [Fact]
    public void Amounts_read_as_the_kind_is_counted()
    {
        foreach (var (kind, number, amount, shown, bare, total, has) in new[]
        {
            (Kind.Coin, 500, 3, "500枚x3", "x1500", "1,500枚", true),
            (Kind.Coin, 500, 0, "500枚", "x500", "500枚", true),
            (Kind.Stone, 1, 1, "1個", "", "1個", true),
            (Kind.Ruby, 0, 2, "0個x2", "", "0個", true),
            (Kind.Ruby, 0, 1, "0個", "", "0個", false),
            (Kind.Item, 1, 5, "5枚", "x5", "5枚", true),
            (Kind.Item, 2, 5, "5個", "x5", "5個", true),
            (Kind.Item, 2, 0, "0個", "", "0個", false),
            (Kind.BattleItem, 5, 1, "1個", "Lv.1", "1個", true),
            (Kind.BattleItem, 5, 2, "2個", "x2", "2個", true),
            (Kind.SkillCard, 7, 1, "1枚", "", "1枚", true),
        })
        {
            var product = new ProductDataWithAmount(kind, number, amount, null);
            Assert.Equal((shown, bare, total, has), (product.GetDisplayAmount(), product.GetDisplayAmountWithoutUnit(),
                string.Format(CultureInfo.InvariantCulture, product.GetRewardAmountFormat(), product.GetRewardAmount()), product.HaveOneOrMore()));
        }
    }

    [Fact]
    public void Gear_shows_its_level_and_the_highest_as_such()
    {
        foreach (var (level, expected) in new[] { (5, "Lv.5"), (10, "Lv.MAX") })
        {
            Assert.Equal(expected, new ProductDataWithAmount(new ProductData(new UserBattleItemData { battleItemId = 5, level = level }), 1).GetDisplayAmountWithoutUnit());
        }
    }

    [Fact]
    public void Bundles_grow_by_their_content_and_pieces_by_their_number()
    {
        var (stones, items) = (new ProductDataWithAmount(Kind.Stone, 100, 1, null), new ProductDataWithAmount(Kind.Item, 2, 3, null));
        stones.MultiplyAmount(2);
        items.MultiplyAmount(2);
        Assert.Equal((200, 1, 2, 6), (stones.productNumber, stones.amount, items.productNumber, items.amount));
    }
}
