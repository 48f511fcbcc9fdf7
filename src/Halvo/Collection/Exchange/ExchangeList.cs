/*
 * Shows exchange offers as a scrolling list whose rows draw themselves from an ExchangeOffer.
 * Redraw refills the rows on display after a count or the balance has changed, and a click on a
 * row's button passes its offer to the active ExchangeScene.
 */
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

public sealed class ExchangeList : ResizableScrollList<ExchangeOffer>
{
    [Layout] public ExchangeListItem itemTemplate { get; private set; } = null!;

    public void Redraw()
    {
        foreach (var row in displayedItems) row.OnDidUpdateData();
    }
}

/// <summary>A row of the shelf: what there is, what it costs, how many are left.</summary>
public abstract class ExchangeListItem : ResizableScrollListItem<ExchangeOffer>
{
    [Layout] Vector2 contentSize = new(660, 139);
    [Layout] Text _itemName = null!;
    [Layout] Text _itemAmount = null!;
    [Layout] SceneObject _limitRoot = null!;
    [Layout] Text _limitCount = null!;
    [Layout] ButtonBase _exchangeButton = null!;

    public override Vector2 OnUpdateSize() => contentSize;

    /// <summary>
    /// The row knows no scene of its own and takes the first active one derived from ExchangeScene;
    /// without one the click does nothing.
    /// </summary>
    [Layout] public void OnClickExchange() => sceneManager.GetActiveScenes().OfType<ExchangeScene>().FirstOrDefault()?.OnSelect(data!);

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        _itemName.Value = data!.name;
        _itemAmount.Value = $"x{data.requiredAmount}";
        _itemAmount.Color = data.havingAmount >= data.requiredAmount ? HouseColours.Ink : HouseColours.Red;
        _limitRoot.Active = data.isLimited;
        _limitCount.Value = $"{data.remaining}";
        // With 5 held at a price of 10, maxCount is 5 / 10 = 0 and the button is off.
        _exchangeButton.SetInteractable(data.maxCount > 0);
    }
}
