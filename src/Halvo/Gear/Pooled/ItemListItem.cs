using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A light row: the place of an entry. It has a body only while it is in sight.</summary>
public sealed class ItemListItem : BaseScript, IUiComponent
{
    ItemListContent? content;

    public BattleItemListItemParam? param { get; private set; }

    public bool isLoaded => content is { isLoaded: true };

    public void Setup(BattleItemListItemParam param) => this.param = param;

    /// <summary>A body that is there already is filled again.</summary>
    public void OnShow<T>(ItemList<T> list) where T : ItemListContent
    {
        if (content == null)
        {
            content = list.ObtainContent();
            content.Object.SetParent(Object);
            content.Rect.AnchoredPosition = Vector2.Zero;
            content.Rect.LocalScale = Vector3.One;
        }
        content.Setup(param!);
        content.Object.Active = true;
    }

    public void OnHide<T>(ItemList<T> list) where T : ItemListContent
    {
        if (content == null) return;
        content.Object.Active = false;
        list.ReturnContent((T)content);
        content = null;
    }

    [Layout] public void OnClickItem() => param?.onClickItem(param);
}
