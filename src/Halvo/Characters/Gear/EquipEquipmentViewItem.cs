using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A place for gear: what is worn there, and what the place is called.</summary>
public sealed class EquipEquipmentViewItem : BaseScript, IUiComponent
{
    [Layout] public CharaStatusController.EquipCategory categoryType { get; private set; } = CharaStatusController.EquipCategory.Glove;
    [Layout] SceneObject root = null!;
    [Layout] SceneObject? empty = null;
    [Layout] Text? bgText = null;
    [Layout] bool isSmallSize = false;
    [Layout] ButtonBase? button = null;
    [Layout] FlashImage? flash = null;
    [Layout] GearEffectMarks? effects = null;

    ItemThumbnail? thumbnail;
    BattleItemData? shown;
    UserBattleItemData? owned;
    Action<CharaStatusController.EquipCategory>? onClick;

    public void SetCategory(CharaStatusController.EquipCategory category)
    {
        categoryType = category;
        if (bgText != null) bgText.Value = category.GetLabel();
    }

    public void Setup(Action<CharaStatusController.EquipCategory>? onClick, UserBattleItemData? owned) => Show(onClick, owned, owned?.battleItemData);

    public void Setup(Action<CharaStatusController.EquipCategory>? onClick, BattleItemData gear) => Show(onClick, null, gear);

    public void Flash() => flash?.Flash();

    [Layout] public void OnClickItem() => onClick?.Invoke(categoryType);

    [Layout]
    public void OnLongPressItem()
    {
        if (shown == null) return;
        var page = new BattleItemDetailPopupScene.Param { userBattleItemData = owned, battleItemData = shown };
        if (owned != null) page.SetupEnhanceButton(owned, BattleItemDetailPopupScene.OnPopupClickEnhance);
        BattleItemDetailPopupScene.Open(sceneManager, page);
    }

    void Show(Action<CharaStatusController.EquipCategory>? onClick, UserBattleItemData? owned, BattleItemData? gear)
    {
        (this.onClick, this.owned, shown) = (onClick, owned, gear);
        button?.SetInteractable(onClick != null);
        root.Active = gear != null;
        if (empty != null) empty.Active = gear == null;
        effects?.Show(owned);
        SetCategory(categoryType);
        if (gear == null) return;
        thumbnail ??= ItemThumbnail.Create(isSmallSize ? ItemThumbnail.SizeType.Size80x80 : ItemThumbnail.SizeType.Size110x110, root);
        thumbnail.Reset();
        if (owned != null) thumbnail.SetData(owned);
        else thumbnail.SetData(gear, isDisplayPassiveSlot: true);
    }
}
