using System.Collections.Generic;
using System.Linq;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Lists;

public sealed class ItemListTests : WidgetTest
{
    /// <summary>However long the list, only rows in sight have bodies, and whatever is scrolled or replaced they show the right thing.</summary>
    [Fact]
    public void Bodies_are_lent_to_the_rows_in_sight()
    {
        var list = Make<EquipItemList>("Gear/EquipItemList");
        list.Append(Entries(300));
        CheckBodies(5);
        list.scrollRect.Content!.Y = 126 * 100 + 60;
        Frames(2);
        CheckBodies(5);
        Assert.Equal(100, list.items.Index().First(row => Body(row.Item) != null).Index);

        var kept = list.items[0];
        list.Override(Entries(3));
        Assert.Same(kept, list.items[0]);
        list.scrollRect.Content.Y = 0;
        Frames(2);
        CheckBodies(3);
        list.Clear();
        Assert.Empty(list.items);
        list.Append(Entries(4));
        CheckBodies(4);
        // One pool for each kind of body: the next list begins with a new one.
        list.Object.Destroy();
        Frames(1);
        Make<EquipItemList>("Gear/EquipItemList").Append(Entries(1));

        void CheckBodies(int count)
        {
            Frames(1);
            Assert.Equal(count, list.items.Count(row => Body(row) != null));
            Assert.InRange(list.Object.GetAllBelow<EquipItemListContent>(true).Count, count, 12);
        }
    }

    static EquipItemListContent? Body(ItemListItem row) => row.Object.GetBelow<EquipItemListContent>();

    static List<BattleItemListItemParam> Entries(int count) =>
        [.. Enumerable.Range(1, count).Select(static _ => new EquipItemListItemParam(null, EquipItemListItem.Mode.ItemList, static _ => false))];
}
