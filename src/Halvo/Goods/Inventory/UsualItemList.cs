using Ardun.Collections;
using Engine;

namespace Halvo;

/// <summary>Rows of the inventory, which share one pool of thumbnails.</summary>
public sealed class UsualItemList : ResizableScrollList<UsualItemListData>
{
    const int PoolSize = 32;

    [Layout] UsualItemListItem itemTemplate = null!;
    [Layout] UsualItemThumbnail thumbnailTemplate = null!;

    public SceneObject itemPrefab => itemTemplate.Object;

    protected override void OnCreate()
    {
        base.OnCreate();
        // What a screen that is just going has left.
        ObjectPool<UsualItemThumbnail>.Shutdown();
        ObjectPool<UsualItemThumbnail>.Initialize(() =>
        {
            var thumbnail = SceneObject.Instantiate(thumbnailTemplate, Object);
            thumbnail.Object.Active = false;
            return thumbnail;
        }, PoolSize);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        ObjectPool<UsualItemThumbnail>.Shutdown();
    }
}
