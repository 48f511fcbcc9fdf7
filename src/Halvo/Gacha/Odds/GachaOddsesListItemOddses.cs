/*
 * Draws the first row of the odds list. Each tile of the layout looks up the share of its own
 * rarity, so the order of tiles and shares need not agree.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The share of each rarity.</summary>
public sealed class GachaOddsesListItemOddses : ResizableScrollListItem<GachaOddsesListDataBase>
{
    static readonly Color Grey = Color.Parse("#9A939F");

    [Layout] List<RarityUi> rarityUis = [];

    public override Vector2 OnUpdateSize() => new(240, 196);

    protected internal override void OnDidUpdateData()
    {
        var shares = ((GachaOddsesListItemOddsesData)data!).gachaRarityOddsDatas;
        foreach (var ui in rarityUis)
        {
            // A rarity the gacha does not list finds null: its star turns grey and its rate reads
            // 0.000%.
            var share = shares.Find(share => share.rarity == ui.rarity);
            ui.star.Color = share != null ? Color.White : Grey;
            ui.rate.Value = (share?.odds ?? "0.000") + "%";
        }
    }

    public sealed class RarityUi
    {
        [Layout] public int rarity { get; private set; }

        /// <summary>A tile with star and number.</summary>
        [Layout] public Image star { get; private set; } = null!;
        [Layout] public Text rate { get; private set; } = null!;
    }
}
