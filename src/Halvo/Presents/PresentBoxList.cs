using System;
using Ardun.Collections;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class PresentBoxList : ResizableScrollList<PresentBoxListData>
{
    const int PoolSize = 5;

    [Layout] PresentBoxListItem itemTemplate = null!;

    public PresentBoxListData CreateRow(UserGiftData gift, Action<UserGiftData> onClickReceiveButton) => new(itemTemplate.Object, gift, onClickReceiveButton);

    protected override void OnCreate()
    {
        base.OnCreate();
        // What a list that is just going has left.
        ObjectPool<ItemThumbnail>.Shutdown();
        ObjectPool<ItemThumbnail>.Initialize(() =>
        {
            var thumbnail = ItemThumbnail.Create(ItemThumbnail.SizeType.Size80x80, Object);
            thumbnail.Object.Active = false;
            return thumbnail;
        }, PoolSize);
    }

    protected override void OnDestroy()
    {
        ClearData();
        ObjectPool<ItemThumbnail>.Shutdown();
        base.OnDestroy();
    }
}

public sealed record PresentBoxListData(SceneObject itemPrefab, UserGiftData userGift, Action<UserGiftData> onClickReceiveButton) : IResizableScrollListItemData;
