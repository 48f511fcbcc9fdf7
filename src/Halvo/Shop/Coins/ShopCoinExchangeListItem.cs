/*
 * Shows one offer of the exchange list and decides what a tap on its price does. OnDidUpdateData
 * fills the row from its data and loads the picture. A tap goes to the host only if the player's
 * stones suffice, otherwise the shortage popup opens.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A price tag of the exchange: its price is in stones.</summary>
public sealed class ShopCoinExchangeListItem : ResizableScrollListItem<ShopCoinExchangeListItemData>
{
    static readonly Vector2 baseSize = new(687, 134);

    readonly PictureSlot picture = new();

    [Layout] Image itemIconImage = null!;
    [Layout] Text itemNameText = null!;
    [Layout] Text itemDescriptionText = null!;
    [Layout] Text buyButtonText = null!;

    public override Vector2 OnUpdateSize() => baseSize;

    /// <summary>
    /// With 1000 coins and no bonus this gives "コイン x 1,000"; a bonus of 200 adds " + 200", the
    /// number in red.
    /// </summary>
    public static string Describe(ExchangeStoneToCoinData item) => item.bonusCoin == 0
        ? string.Create(CultureInfo.InvariantCulture, $"コイン x {item.coin:#,0}")
        : string.Create(CultureInfo.InvariantCulture, $"コイン x {item.coin:#,0} + <color={HouseColours.Red}>{item.bonusCoin:#,0}</color>");

    protected internal override void OnDidUpdateData()
    {
        var item = data!.item;
        // The row may have shown another offer before, so its picture stays hidden until the new
        // one has come.
        itemIconImage.Enabled = false;
        picture.Load(_ => item.LoadIconAsync(itemIconImage.Object), sprite =>
        {
            itemIconImage.Sprite = sprite;
            itemIconImage.Enabled = sprite != null;
        });
        itemNameText.Value = item.explanation;
        itemDescriptionText.Value = Describe(item);
        buyButtonText.Value = item.stone.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture);
        base.OnDidUpdateData();
    }

    protected override void OnDestroy()
    {
        picture.Dispose();
        base.OnDestroy();
    }

    [Layout]
    void OnClickExchangeStoneToCoinButton()
    {
        if (data is not { } row) return;
        var having = MyUserData.Instance!.stoneHavingAmount;
        // Stones are read at the tap, not when the row was filled. At a price of 50, 49 stones
        // open the shortage popup and 50 go through.
        if (having < row.item.stone) StoneShortageCommonPopup.Open(having, row.item.stone);
        else row.host.OnClickListItemButton(row.item);
    }
}
