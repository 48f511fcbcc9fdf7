/*
 * Builds the rows of four tabs once, in Initialize, by joining master data with the amounts that
 * the player owns, and keeps them by category in listDicts. OnChangeCategory then only switches
 * what is visible and hands the stored rows to itemList, or turns to the base class for skill
 * cards. Initialize has to run before an item tab is chosen, because the lookup throws for a
 * category that has no entry.
 */
using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The tabs of the inventory. All but that of the skill cards show what stood in the bag when the screen was opened.</summary>
public sealed class UsualItemListController : CardListController
{
    const int _tabTopHeight = 78;
    const int _tabLogoHeight = 46;
    const int _tabHeight = 72;

    /// <summary>
    /// Indexed by the number of the category, so this order and the values of the enum must change
    /// together.
    /// </summary>
    static readonly string[] names = ["スキルカード", "ソウル", "ガチャチケット", "コレクション", "その他"];

    readonly Dictionary<Category, List<UsualItemListData>> listDicts = [];

    /// <summary>Lies above the selected tab.</summary>
    [Layout] LayoutElement tabBgTop = null!;

    [Layout] List<UsualItemListTabButton> tabButtons = [];
    [Layout] Text categoryName = null!;
    [Layout] UsualItemList itemList = null!;
    [Layout] SceneObject skillCardOptionRoot = null!;
    [Layout] ColorTintGroup noItemRoot = null!;

    /// <summary>
    /// The numbers are used in arithmetic: they index names and set the height above the selected
    /// tab.
    /// </summary>
    public enum Category
    {
        SkillCards = 0,
        Soul = 1,
        GachaTicket = 2,
        Collection = 3,
        Others = 4,
    }

    public override void Initialize()
    {
        base.Initialize();
        // Read once, so that collections and gachas are judged open at the same moment.
        var now = DateTimeUtil.Now;
        UsualItemListData Row(Category category, ItemDataWithAmount item) => category == Category.Others
            ? new UsualItemListData(itemList.itemPrefab, category) { otherData = item }
            : new UsualItemListData(itemList.itemPrefab, category) { gachaData = item };

        // Rubies are kept with the user and not among his items, so their row is added by hand; it
        // is there even at 0.
        listDicts[Category.Others] =
        [
            .. MasterData.items.Where(item => item.category is Item.Category.Fever or Item.Category.RecoverTirednessItem or Item.Category.StarPiece)
                .Select(item => Row(Category.Others, GetItemDataWithAmount(item))),
            Row(Category.Others, new RubyDataWithAmount(MyUserData.Instance!.user.ruby)),
        ];
        listDicts[Category.Collection] = [.. MasterData.collections.Where(collection => collection.IsOpen(now)).Select(collection =>
            new UsualItemListData(itemList.itemPrefab, Category.Collection)
            {
                collectionData = new UsualItemListData.CollectionListData(collection.itemData!.name, GetItemDataWithAmount(collection.itemData),
                    [.. collection.GetParts().Select(part => GetItemDataWithAmount(part.itemData!))]),
            })];
        // Starts from the gachas that are open and name a ticket. OfType drops ids for which no
        // item is found, and the last filter drops items that are not tickets.
        listDicts[Category.GachaTicket] = [.. MasterData.gachas.Where(gacha => gacha.IsOpen(now) && gacha.ticketItemId >= 1)
            .Select(gacha => ItemData.Get(gacha.ticketItemId)).OfType<ItemData>().Where(item => item.category == Item.Category.GachaTicket)
            .Select(ticket => Row(Category.GachaTicket, GetItemDataWithAmount(ticket)))];
        // One row for each category of souls. Souls without an entry stay in the row with amount
        // 0.
        listDicts[Category.Soul] = [.. MasterData.souls.GroupBy(soul => soul.category).Select(group =>
            new UsualItemListData(itemList.itemPrefab, Category.Soul)
            {
                soulData = new UsualItemListData.SoulListData(group.Key, [.. group.Select(soul =>
                    new SoulDataWithAmount(soul, MyUserData.Instance!.userSouls.Find(owned => owned.soulId == soul.id)?.havingAmount ?? 0))]),
            })];
        // Comes last, since it reads the list for souls that was filled just above.
        OnChangeCategory(Category.Soul);
    }

    public void OnChangeCategory(Category category)
    {
        // Gives 78 for SkillCards, 78 + 72 + 46 = 196 for Soul and 78 + 288 + 46 = 412 for Others.
        tabBgTop.PreferredHeight = _tabTopHeight + _tabHeight * (int)category + (category > 0 ? _tabLogoHeight : 0);
        foreach (var button in tabButtons) button.SetActive(category);
        categoryName.Value = names[(int)category];
        var isCards = category == Category.SkillCards;
        skillCardOptionRoot.Active = isCards;
        Cards.Object.Active = isCards;
        itemList.Object.Active = !isCards;
        if (isCards)
        {
            // Skill cards have no entry in listDicts, so this branch must leave before the lookup
            // below.
            RefreshList(resetPos: true);
            return;
        }
        var rows = listDicts[category];
        itemList.ClearData();
        itemList.Append(rows);
        itemList.scrollRect.VerticalPosition = 1;
        noItemRoot.FadeNotice(rows.Count == 0);
    }

    /// <summary>
    /// An item without an entry among the player's items counts as 0.
    /// </summary>
    public static ItemDataWithAmount GetItemDataWithAmount(ItemData item) =>
        new(item, MyUserData.Instance!.userItems.Find(owned => owned.itemId == item.id)?.havingAmount ?? 0);
}
