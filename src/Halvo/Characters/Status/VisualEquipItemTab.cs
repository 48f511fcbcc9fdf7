using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One kind of clothes and what shall be seen of it.</summary>
public sealed class VisualEquipItemTab : BaseScript, IUiComponent
{
    [Layout] public BattleItem.CategoryType category { get; private set; } = BattleItem.CategoryType.Glove;
    [Layout] SceneObject itemRoot = null!;
    [Layout] Text categoryName = null!;
    [Layout] SceneObject selected = null!;
    [Layout] SceneObject disableRoot = null!;
    [Layout] ButtonBase button = null!;
    [Layout] FlashImage flash = null!;

    ItemThumbnail? thumbnail;
    Action<BattleItem.CategoryType>? onClick;
    int? wornId;

    /// <summary>Null shows what is worn.</summary>
    public int? battleItemId { get; private set; }

    public bool isDisabled => disableRoot.Active;

    /// <param name="id">The look that is saved.</param>
    /// <param name="wornId">What is seen without one.</param>
    /// <param name="onClick">The tab opens.</param>
    /// <param name="isDisabled">Nothing can be changed here.</param>
    public void Setup(int? id, int? wornId, Action<BattleItem.CategoryType> onClick, bool isDisabled)
    {
        (this.onClick, this.wornId) = (onClick, wornId);
        disableRoot.Active = isDisabled;
        categoryName.Value = category.GetLabel();
        SetLook(id);
    }

    public void SetLook(int? id)
    {
        battleItemId = id;
        var gear = BattleItemData.Get(id ?? wornId);
        itemRoot.Active = gear != null;
        if (gear == null) return;
        thumbnail ??= ItemThumbnail.Create(ItemThumbnail.SizeType.Size72x72, itemRoot);
        thumbnail.Reset();
        thumbnail.SetData(gear, isDisplayPassiveSlot: false);
    }

    public void Select(bool isSelected)
    {
        selected.Active = isSelected;
        categoryName.Color = isSelected ? Const.HalvoBlack : Const.HalvoWhite;
        button.SetInteractable(!isSelected && !isDisabled);
    }

    public void Flash() => flash.Flash();

    [Layout] public void OnClickTab() => onClick?.Invoke(category);
}
