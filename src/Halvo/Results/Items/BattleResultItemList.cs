using Engine;

namespace Halvo;

public sealed class BattleResultItemList : ResizableScrollList<BattleResultItemListData>
{
    [Layout] public BattleResultItemListItem itemTemplate { get; private set; } = null!;

    /// <summary>Every box is open at once, also those that nobody sees yet.</summary>
    public void OpenAllImmediately()
    {
        foreach (var item in itemsData) item.data.isOpen = true;
        foreach (var row in displayedItems) ((BattleResultItemListItem)row).OpenImmediately();
    }
}
