/*
 * Shows one chosen material, or an empty place, and passes taps on to its owner. Setup does both
 * the first wiring and each later change of the piece, so handlers left out are kept. The three
 * click methods hand the current data to those handlers.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A place in the fire.</summary>
public sealed class EquipItemEnhanceSlot : BaseScript, IUiComponent
{
    [Layout] SceneObject _itemRoot = null!;
    [Layout] SceneObject _detachRoot = null!;

    ItemThumbnail? _itemThumb;
    Action<UserBattleItemData?>? _onClickItem;
    Action<UserBattleItemData?>? _onLongPressItem;
    Action<UserBattleItemData?>? _onClickDetach;

    public UserBattleItemData? data { get; private set; }

    /// <param name="data">Null empties the place.</param>
    /// <param name="onClickItem">Null keeps what there is; so with the others.</param>
    /// <param name="onLongPressItem">Looks at the piece.</param>
    /// <param name="onClickDetach">Takes it out.</param>
    public void Setup(
        UserBattleItemData? data, Action<UserBattleItemData?>? onClickItem = null, Action<UserBattleItemData?>? onLongPressItem = null, Action<UserBattleItemData?>? onClickDetach = null)
    {
        this.data = data;
        _onClickItem = onClickItem ?? _onClickItem;
        _onLongPressItem = onLongPressItem ?? _onLongPressItem;
        _onClickDetach = onClickDetach ?? _onClickDetach;
        _itemRoot.Active = _detachRoot.Active = data != null;
        if (data == null) return;
        // Created when the slot is first filled and then used again; an emptied slot only hides it
        // with its root.
        _itemThumb ??= ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, _itemRoot);
        _itemThumb.Reset();
        _itemThumb.SetData(data);
    }

    /// <summary>
    /// An empty slot reports null, and the handler must bear it: the controller opens the list even
    /// then.
    /// </summary>
    [Layout] public void OnClickItem() => _onClickItem?.Invoke(data);

    [Layout] public void OnLongPressItem() => _onLongPressItem?.Invoke(data);

    [Layout] public void OnClickDetachButton() => _onClickDetach?.Invoke(data);
}
