using System.Collections.Generic;
using Engine;

namespace Halvo.Xml;

/// <summary>Hands out the parts of a page and takes them back.</summary>
public sealed class XMLItemManager : Component
{
    [Layout] Template textItem = null!;
    [Layout] Template imageItem = null!;
    [Layout] Template linkItem = null!;

    SceneObjectPoolManager<XMLTextItem> textItemPool = null!;
    SceneObjectPoolManager<XMLImageItem> imageItemPool = null!;
    SceneObjectPoolManager<XMLLinkItem> linkItemPool = null!;

    /// <summary>Null if the parameter belongs to another kind of part.</summary>
    public T? Obtain<T, TParam>(TParam param) where T : XMLItemBase<TParam> where TParam : XMLItemBaseParam
    {
        switch (param.itemType)
        {
            case XMLItemBaseParam.ItemType.Text: return textItemPool.Obtain() as T;
            case XMLItemBaseParam.ItemType.Image: return imageItemPool.Obtain() as T;
            case XMLItemBaseParam.ItemType.Link: return linkItemPool.Obtain() as T;
            default:
                Debug.LogError("UndefinedItemType");
                return null;
        }
    }

    public void Return(IEnumerable<XMLTextItem> items) => textItemPool.Return(items);

    public void Return(IEnumerable<XMLImageItem> items) => imageItemPool.Return(items);

    public void Return(IEnumerable<XMLLinkItem> items) => linkItemPool.Return(items);

    public void ReturnAll()
    {
        textItemPool.ReturnAll();
        imageItemPool.ReturnAll();
        linkItemPool.ReturnAll();
    }

    protected override void OnCreate()
    {
        textItemPool = new(() => SceneObject.Instantiate<XMLTextItem>(textItem, Object));
        imageItemPool = new(() => SceneObject.Instantiate<XMLImageItem>(imageItem, Object));
        linkItemPool = new(() => SceneObject.Instantiate<XMLLinkItem>(linkItem, Object));
    }

    protected override void OnDestroy()
    {
        imageItemPool.Shutdown();
        textItemPool.Shutdown();
        linkItemPool.Shutdown();
    }
}
