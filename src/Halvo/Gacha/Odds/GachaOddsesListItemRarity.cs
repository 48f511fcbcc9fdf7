/*
 * Shows the heading of one rarity in the odds list: rarity 5 with 12 things reads ★5 全12種.
 */
using System.Numerics;
using Engine;

namespace Halvo;

public sealed class GachaOddsesListItemRarity : ResizableScrollListItem<GachaOddsesListDataBase>
{
    [Layout] Text text = null!;

    public override Vector2 OnUpdateSize() => new(400, 72);

    protected internal override void OnDidUpdateData()
    {
        var (_, rarity, count) = (GachaOddsesListItemRarityData)data!;
        text.Value = $"★{rarity} 全{count}種";
    }
}
