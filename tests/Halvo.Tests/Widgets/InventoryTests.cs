/*
 * Opens the inventory screen on a small, fixed set of user and master data and checks what each
 * category page shows. The constructor runs before each test and leaves the screen on its first
 * page, the souls. Tests then change the category, let some frames pass and read the rows, amounts
 * or notices from the scene.
 */
using System.Collections.Generic;
using System.Linq;
using Ardun.Data;
using Engine;
using Halvo.Models.Data;
using Xunit;
using Category = Halvo.UsualItemListController.Category;

namespace Halvo.Tests.Widgets;

public sealed class InventoryTests : WidgetTest
{
    readonly UsualItemListController bag;

    /// <summary>
    /// User data and tables have to be in place before the screen is initialized, because the first
    /// page is filled from them. Only item 2 and soul 12 are owned; the rest of the master data is
    /// there to show amounts of zero.
    /// </summary>
    public InventoryTests()
    {
        MyUserData.Instance = new UserinfoResponse
        {
            user = new UserLargeData { ruby = 7 },
            userItems = [new UserItemData { itemId = 2, havingAmount = 3 }],
            userSouls = [new UserSoulData { soulId = 12, havingAmount = 4 }],
            skillCards = [],
            characters = [],
        };
        new List<ItemData>
        {
            new() { id = 1, name = "切符", category = Item.Category.GachaTicket, explanation = "", shortExplanation = "" },
            new() { id = 2, name = "おにぎり", category = Item.Category.Fever, explanation = "", shortExplanation = "" },
            new() { id = 3, name = "のり弁", category = Item.Category.RecoverTirednessItem, explanation = "", shortExplanation = "" },
        }.CreateTable();
        new List<SoulData>
        {
            new() { id = 11, name = "大", grade = 1, category = (Soul.Category)1 },
            new() { id = 12, name = "小", grade = 0, category = (Soul.Category)1 },
            new() { id = 13, name = "技", grade = 0, category = (Soul.Category)2 },
        }.CreateTable();
        new List<CollectionData>().CreateTable();
        new List<GachaData>().CreateTable();
        var screen = SceneObject.Instantiate(Layouts.Get("Widgets/Inventory/UsualItemListScene")!, Stage.Parent);
        bag = screen.GetBelow<UsualItemListController>()!;
        bag.Initialize();
        Frames(3);
    }

    [Fact]
    public void Shows_each_kind_with_what_is_in_the_bag()
    {
        // Three souls make two rows, so a row can hold several thumbnails.
        Assert.Equal(2, Rows);
        // Smaller souls first, whatever the order of the master data.
        Assert.Equal(["4個", "0個"], Amounts().Take(2));

        bag.OnChangeCategory(Category.Others);
        Frames(2);
        // 3 is the owned item, 0 the item missing from the bag, and 7 the user's ruby. The ticket
        // is left out because it has a category of its own.
        Assert.Equal(["3個", "0個", "7個"], Amounts());
        bag.OnChangeCategory(Category.GachaTicket);
        Frames(2);
        Assert.Equal(0, Rows);
        bag.OnChangeCategory(Category.Soul);
        Frames(2);
        Assert.Equal(["4個", "0個", "0個"], Amounts());
        Assert.False(ClearShield.isDisplaying);
    }

    [Fact]
    public void Lack_of_cards_is_told_on_their_page_only()
    {
        // The search also finds inactive objects, which is needed because the notice is hidden at
        // this point.
        var notice = bag.Object.GetAllBelow<Text>().Single(text => text.Value == "あてはまるカードがありません");
        Frames(20);
        Assert.False(notice.Object.ActiveInHierarchy);
        bag.OnChangeCategory(Category.SkillCards);
        Frames(2);
        Assert.Equal((true, 1f), (notice.Object.ActiveInHierarchy, notice.RendererColor.A));
    }

    [Fact]
    public void Hasty_taps_from_empty_to_empty_leave_the_notice()
    {
        bag.OnChangeCategory(Category.GachaTicket);
        Frames(20);
        // This page has rows, so the notice starts to go. Only two frames later an empty page
        // wants it back, and a hiding that still ran on would show up as a lower alpha or an
        // inactive object.
        bag.OnChangeCategory(Category.Others);
        Frames(2);
        bag.OnChangeCategory(Category.Collection);
        Frames(20);
        var notice = bag.Object.GetAllBelow<Text>().Single(text => text.Value == "まだ何もありません");
        Assert.Equal((true, 1f), (notice.Object.ActiveInHierarchy, notice.RendererColor.A));
    }

    int Rows => bag.Object.GetBelow<UsualItemList>()!.displayedItems.Count;

    /// <summary>
    /// Takes the first visible text ending in 個 from each visible thumbnail, row by row. A
    /// thumbnail without such a text makes First throw.
    /// </summary>
    string[] Amounts() => [.. bag.Object.GetBelow<UsualItemList>()!.displayedItems.SelectMany(row => row.Object.GetAllBelow<UsualItemThumbnail>(inactive: false))
        .Select(thumbnail => thumbnail.Object.GetAllBelow<Text>(inactive: false).Select(text => text.Value).First(text => text.EndsWith('個')))];
}
