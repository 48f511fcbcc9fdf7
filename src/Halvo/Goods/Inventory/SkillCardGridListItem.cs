/*
 * Spreads the cards of one row over its fixed cells and hides the cells left over.
 */
using System.Numerics;
using Engine;

namespace Halvo;

public sealed class SkillCardGridListItem : ResizableScrollListItem<SkillCardGridListData>
{
    [Layout] Vector2 contentSize = new(1066, 211);
    [Layout] CardListItem cardPrefab = null!;
    [Layout] SkillCardGridItem[] gridItems = [];

    public override Vector2 OnUpdateSize() => contentSize;

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        for (var i = 0; i < gridItems.Length; i++)
        {
            var isFilled = i < data!.items.Count;
            // Set both ways, as the row may have held more or fewer cards before: with 2 cards,
            // cells 0 and 1 go on and the rest off.
            gridItems[i].Object.Active = isFilled;
            // Every second card is laid out a frame later.
            if (isFilled) gridItems[i].Setup(cardPrefab, data.items[i], i % 2);
        }
    }
}
