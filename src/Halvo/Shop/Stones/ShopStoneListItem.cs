using System.Globalization;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A price tag: what it is, how many stones, what comes on top, the price.</summary>
public sealed class ShopStoneListItem : ResizableScrollListItem<ShopStoneListItemData>
{
    static readonly Vector2 baseSize = new(687, 134);

    readonly PictureSlot picture = new();

    [Layout] Image ground = null!;
    [Layout] Sprite saleSprite = null!;
    [Layout] Sprite soldSprite = null!;
    [Layout] Image itemImage = null!;
    [Layout] Text itemNameText = null!;
    [Layout] Text itemDescriptionText = null!;
    [Layout] GenericButton buyButton = null!;
    [Layout] ShopBalloon shopBalloon = null!;

    public override Vector2 OnUpdateSize() => baseSize;

    public void Show()
    {
        var (row, item) = (data!, data!.marketItem);
        shopBalloon.Reset();
        if (item.isCampaign && !string.IsNullOrEmpty(item.campaignExplanation)) shopBalloon.SetExplanation(item.campaignExplanation);
        if (item.isCampaign && row.remainingCount >= 1) shopBalloon.SetRemainingCount(row.remainingCount);
        if (row.hasRemainingTimeLimit) shopBalloon.SetRemainingTime(item.endAt);
        itemImage.Enabled = false;
        picture.Load(_ => item.LoadIconAsync(itemImage.Object), sprite =>
        {
            itemImage.Sprite = sprite;
            itemImage.Enabled = sprite != null;
        });
        ground.Sprite = row.isSoldOut ? soldSprite : saleSprite;
        buyButton.text = row.isSoldOut ? "売り切れ" : string.Create(CultureInfo.InvariantCulture, $"￥{item.price:#,0}");
        buyButton.SetInteractable(!row.isSoldOut);
        itemNameText.Value = item.name;
        itemDescriptionText.Value = item.paidAmount == item.totalAmount
            ? string.Create(CultureInfo.InvariantCulture, $"ストーン x {item.totalAmount:#,0}")
            : string.Create(CultureInfo.InvariantCulture, $"ストーン x {item.paidAmount:#,0} + <color={HouseColours.Red}>{item.totalAmount - item.paidAmount:#,0}</color>");
    }

    protected internal override void OnDidUpdateData()
    {
        Show();
        base.OnDidUpdateData();
    }

    protected override void OnDestroy()
    {
        picture.Dispose();
        base.OnDestroy();
    }

    [Layout] void OnClickBuyButton() => data?.buyer.OnClickStoneBuyButton(data.marketItem);
}
