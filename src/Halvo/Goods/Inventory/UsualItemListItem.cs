/*
 * Shows one of three sections, depending on its data, with thumbnails borrowed from the pool that
 * UsualItemList sets up. OnDidUpdateData switches the sections and fills the right one through
 * GetThumbnail, which notes each loan in thumbnails. OnDidClearData hands the loans back. Filling
 * only adds thumbnails, so a row that gets new data needs a clear in between.
 */
using System.Collections.Generic;
using System.Numerics;
using Ardun.Collections;
using Engine;

namespace Halvo;

/// <summary>A row of the inventory: the souls of a kind, a collection with its parts, or one item with its description.</summary>
public sealed class UsualItemListItem : ResizableScrollListItem<UsualItemListData>
{
    const float _width = 791;
    const float DescriptionHeight = 80;

    /// <summary>
    /// On loan from the pool until OnDidClearData returns them.
    /// </summary>
    readonly List<UsualItemThumbnail> thumbnails = [];

    [Layout] SceneObject soulRoot = null!;
    [Layout] Text soulCategoryName = null!;
    [Layout] SceneObject soulItemRoot = null!;
    [Layout] SceneObject usualItemRoot = null!;
    [Layout] SceneObject itemThumbnailRoot = null!;
    [Layout] Text itemName = null!;
    [Layout] Text itemShortExplanation = null!;
    [Layout] SceneObject collectionRoot = null!;
    [Layout] Text collectionName = null!;
    [Layout] SceneObject compiledCollectionThumbnailRoot = null!;
    [Layout] SceneObject partsThumbnailRoot = null!;

    /// <summary>
    /// Tickets and other items share one section, so whichever is present serves; null for souls
    /// and collections.
    /// </summary>
    ItemDataWithAmount? Item => data?.otherData ?? data?.gachaData;

    /// <summary>
    /// Depends on the category alone, not on the content; 0 without data.
    /// </summary>
    public override Vector2 OnUpdateSize() => new(_width, data?.category switch
    {
        UsualItemListController.Category.Soul => 161,
        UsualItemListController.Category.Collection => 179,
        UsualItemListController.Category.GachaTicket or UsualItemListController.Category.Others => 136,
        _ => 0,
    });

    [Layout]
    public void OnClickLisItem()
    {
        // Only a row with a single item answers here; souls and collection parts have taps of
        // their own on their thumbnails.
        if (Item is { } item) UsualItemDetailPopupScene.Open(sceneManager, item.productDataWithAmount, null);
    }

    protected internal override void OnDidUpdateData()
    {
        var shown = data!;
        // All three are set each time, as the row may have shown another kind before.
        soulRoot.Active = shown.soulData != null;
        usualItemRoot.Active = Item != null;
        collectionRoot.Active = shown.collectionData != null;
        if (shown.soulData is { } souls) ShowSouls(souls);
        if (shown.collectionData is { } collection) ShowCollection(collection);
        if (Item is { } item) SetItemWithAmount(item);
        base.OnDidUpdateData();
    }

    protected override void OnDidClearData()
    {
        foreach (var thumbnail in thumbnails)
        {
            // One that is gone must not get back into the pool, which would hand it out again.
            if (thumbnail.IsGone()) continue;
            thumbnail.Object.Active = false;
            // The row may go before the thumbnail is used again.
            thumbnail.GoHome();
            ObjectPool<UsualItemThumbnail>.Return(thumbnail);
        }
        // Otherwise the next clear would return the same thumbnails a second time, and two rows
        // could end up sharing one.
        thumbnails.Clear();
        base.OnDidClearData();
    }

    void ShowSouls(UsualItemListData.SoulListData souls)
    {
        soulCategoryName.Value = souls.category.GetLabel();
        // The grade sets the place among the siblings, so the order follows it and not the list.
        foreach (var soul in souls.soulDatas) GetThumbnail(soulItemRoot).SetData(soul).Object.SiblingIndex = soul.soulData.grade;
        Layout.Mark(soulItemRoot.Rect);
    }

    void ShowCollection(UsualItemListData.CollectionListData collection)
    {
        collectionName.Value = collection.collectionName;
        GetThumbnail(compiledCollectionThumbnailRoot).SetData(collection.compiledItem);
        foreach (var part in collection.parts) GetThumbnail(partsThumbnailRoot).SetData(part);
        Layout.Mark(partsThumbnailRoot.Rect);
    }

    void SetItemWithAmount(ItemDataWithAmount item)
    {
        itemName.Value = item.name;
        // Measuring starts from a fixed 80, not from the height that the previous text left; the
        // new text then sets its own.
        itemShortExplanation.Rect.Height = DescriptionHeight;
        itemShortExplanation.Value = item.shortExplanation;
        itemShortExplanation.Rect.Height = itemShortExplanation.PreferredHeight;
        GetThumbnail(itemThumbnailRoot).SetData(item);
    }

    /// <summary>
    /// Borrowed thumbnails come inactive and under another parent, so each is moved, switched on
    /// and centred here before its data is set.
    /// </summary>
    UsualItemThumbnail GetThumbnail(SceneObject parent)
    {
        var thumbnail = ObjectPool<UsualItemThumbnail>.Obtain();
        thumbnail.Object.SetParent(parent);
        thumbnail.Object.Active = true;
        // The row in which it stood before may have placed it.
        thumbnail.Rect.AnchorMin = thumbnail.Rect.AnchorMax = new Vector2(0.5f);
        thumbnail.Rect.AnchoredPosition = Vector2.Zero;
        thumbnails.Add(thumbnail);
        return thumbnail;
    }
}
