/*
 * Fills one cell of a gear list from an EquipItemListItemParam and turns taps and long presses
 * into calls on that param or into the detail popup. Setup runs again for each change of mark or
 * mode, while ShowGear leaves the pictures alone as long as the piece is unchanged. If the shared
 * render texture has a square left, the thumbnail moves there and meshImage shows the square;
 * OnDestroy gives it back. A param without a piece is an empty place: body hidden, button off.
 */
using System.Globalization;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A piece on its shelf: the rarest before a burst, the chosen ones a little higher with their number.</summary>
public sealed class EquipBattleItem : BaseScript, IUiComponent
{
    const int BestRarity = 5;
    const float Lift = 7;
    static readonly Color grey = new(0.4f, 0.4f, 0.45f);

    [Layout] UiRect body = null!;
    [Layout] SceneObject burst = null!;
    [Layout] SceneObject picked = null!;
    [Layout] SceneObject itemRoot = null!;
    [Layout] UIMeshImage meshImage = null!;
    [Layout] SceneObject charaRoot = null!;
    [Layout] SceneObject reason = null!;
    [Layout] Text text = null!;
    [Layout] SceneObject selected = null!;
    [Layout] Text selectedNumber = null!;
    [Layout] ColorTintGroup color = null!;
    [Layout] FlashImage flash = null!;
    [Layout] ButtonBase button = null!;

    EquipItemListItemParam? param;
    ItemThumbnail? thumbnail;
    ItemThumbnailRenderTextureManager? manager;
    CharacterThumbnail? holder;
    long shownId;
    long shownAt;
    /// <summary>
    /// Null until the first Setup with a piece; it then keeps the height without any lift.
    /// </summary>
    float? restY;

    public void Setup(EquipItemListItemParam param)
    {
        this.param = param;
        var owned = param.userBattleItem;
        body.Object.Active = owned != null;
        button.SetInteractable(owned != null);
        if (owned == null) return;
        ShowGear(owned);
        ShowHolder(owned.IsEquipped() ? MyUserData.Instance!.GetCharacterFromId(owned.equippedCharacterId) : null);
        var isRefused = param.isRefused;
        reason.Active = isRefused;
        // Being worn goes before the mode, so a worn piece says so in the enhancing list too.
        text.Value = owned.IsEquipped() ? "装備中" : param.mode == EquipItemListItem.Mode.Enhance ? "素材選択不可" : "売却不可";
        color.UpdateGraphics(includeInactive: false);
        color.tintColor = isRefused ? grey : Color.White;
        // Numbers start at 1; GearSelection writes 0 for a piece that is not chosen.
        var isChosen = param.selectedIndex > 0;
        selected.Active = picked.Active = isChosen;
        burst.Active = owned.battleItemData?.rarity == BestRarity && !isChosen && !isRefused;
        if (isChosen) selectedNumber.Value = param.selectedIndex.ToString(CultureInfo.InvariantCulture);
        restY ??= body.Y;
        // Counted from the rest height, so a piece set up twice while chosen stands 7 higher, not
        // 14.
        body.Y = restY.Value + (isChosen ? Lift : 0);
    }

    [Layout]
    public void OnClickItem()
    {
        if (param is { isClickable: true } && param.onClickItem(param)) flash.Flash();
    }

    /// <summary>Whoever is choosing only wants to look.</summary>
    [Layout]
    public void OnLongPressItem()
    {
        if (param?.userBattleItem is not { } owned) return;
        var detail = new BattleItemDetailPopupScene.Param { userBattleItemData = owned };
        // The popup gets its sell and enhance buttons only from the gear list in its normal mode;
        // elsewhere it opens without them.
        if (param.mode == EquipItemListItem.Mode.ItemList && sceneManager.GetActiveScene<EquipItemListScene>() is { } list)
        {
            detail.SetupSellButton(owned, list.controller.OnPopupClickSell);
            detail.SetupEnhanceButton(owned, list.controller.OnPopupClickEnhance);
        }
        BattleItemDetailPopupScene.Open(sceneManager, detail);
    }

    protected override void OnDestroy()
    {
        // The thumbnail stands under the manager's root, so it would not go with this cell.
        // UnsetItem throws for an object it does not hold, hence the check for a manager.
        if (manager.OrNull() != null && thumbnail != null)
        {
            manager!.UnsetItem(thumbnail.Object);
            thumbnail.Object.Destroy();
        }
        base.OnDestroy();
    }

    /// <summary>A cell is filled again for every mark, its pictures only for another piece.</summary>
    void ShowGear(UserBattleItemData owned)
    {
        if (thumbnail != null && shownId == owned.id && shownAt == owned.updatedAt.Ticks) return;
        (shownId, shownAt) = (owned.id, owned.updatedAt.Ticks);
        thumbnail ??= CreateThumbnail();
        thumbnail.Reset();
        thumbnail.SetData(owned, SetTextureDirty);
        SetTextureDirty();
    }

    /// <summary>
    /// SetItem refuses when all squares are taken. The thumbnail then stays under itemRoot,
    /// meshImage is off and manager is null, which makes SetTextureDirty and the return in
    /// OnDestroy do nothing.
    /// </summary>
    ItemThumbnail CreateThumbnail()
    {
        var created = ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, itemRoot);
        manager = ItemThumbnailRenderTextureManager.current;
        meshImage.Enabled = manager?.SetItem(created.Object, meshImage) == true;
        if (!meshImage.Enabled) manager = null;
        return created;
    }

    void SetTextureDirty() => manager.OrNull()?.SetTextureDirty();

    void ShowHolder(CharacterLargeData? character)
    {
        charaRoot.Active = character != null;
        if (character == null) return;
        holder ??= CharacterThumbnail.CreateMediumThumbnail(charaRoot);
        holder.SetData(character);
    }
}
