using System;
using System.Globalization;
using System.Numerics;
using Ardun.Collections;
using Ardun.Util;
using Engine;

namespace Halvo;

/// <summary>A present: what it is, why it came, how long it waits.</summary>
public sealed class PresentBoxListItem : ResizableScrollListItem<PresentBoxListData>
{
    const float AmountRoom = 12;

    static readonly Vector2 size = new(1002, 118);

    [Layout] UiRect thumbnailRoot = null!;
    [Layout] SceneObject amountRoot = null!;
    [Layout] Text amount = null!;
    [Layout] Text name = null!;
    [Layout] Text explanation = null!;
    [Layout] Text createdAt = null!;
    [Layout] Text remainingTime = null!;

    ItemThumbnail? thumbnail;

    public override Vector2 OnUpdateSize() => size;

    protected internal override void OnDidUpdateData()
    {
        var gift = data!.userGift;
        var product = gift.GetProductDataWithAmount();
        thumbnail = ObjectPool<ItemThumbnail>.Obtain();
        thumbnail.Object.SetParent(thumbnailRoot.Object);
        thumbnail.Rect.AnchoredPosition = Vector2.Zero;
        thumbnail.Object.Active = true;
        thumbnail.Reset();
        thumbnail.SetData(product);
        thumbnail.SetOnClickCustom(_ => product.OpenDetail(sceneManager, null));
        amount.Value = product.GetDisplayAmount();
        amountRoot.Active = amount.Value != "";
        thumbnailRoot.Y = amountRoot.Active ? AmountRoom : 0;
        name.Value = product.GetName();
        explanation.Value = gift.explanation;
        createdAt.Value = "獲得日時:" + gift.createdAt.ToString("yyyy/M/d HH:mm", CultureInfo.InvariantCulture);
        remainingTime.Value = "受け取り期限：" + DescribeLimit(gift.expiresAt);
        base.OnDidUpdateData();
    }

    protected override void OnDidClearData()
    {
        if (!thumbnail.IsGone())
        {
            thumbnail.Object.Active = false;
            // The row may go before the thumbnail is used again.
            if (scrollList is { } list && !list.IsGone()) thumbnail.Object.SetParent(list.Object);
            ObjectPool<ItemThumbnail>.Return(thumbnail);
        }
        thumbnail = null;
        base.OnDidClearData();
    }

    static string DescribeLimit(DateTime? expiresAt) => (expiresAt - DateTimeUtil.Now) switch
    {
        null => "なし",
        { Days: >= 1 } left => $"あと{left.Days}日",
        { Hours: >= 1 } left => $"あと{left.Hours}時間",
        { Minutes: >= 1 } left => $"あと{left.Minutes}分",
        { } left => $"あと{Math.Max(left.Seconds, 0)}秒",
    };

    [Layout] void OnClickReceiveButton() => data?.onClickReceiveButton(data.userGift);
}
