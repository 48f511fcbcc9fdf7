using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A cell with a piece of gear: who wears it, what it costs, and why it cannot be had.</summary>
public sealed class BattleItemGridItem : BaseScript, IUiComponent
{
    static readonly Color grey = new(0.5f, 0.5f, 0.5f);

    [Layout] SceneObject itemRoot = null!;
    [Layout] SceneObject charaRoot = null!;
    [Layout] SceneObject takeOff = null!;
    [Layout] Text takeOffText = null!;
    [Layout] SceneObject reason = null!;
    [Layout] Text reasonText = null!;
    [Layout] Text? costText = null;
    [Layout] ColorTintGroup color = null!;
    [Layout] Image selected = null!;
    [Layout] SceneObject tick = null!;
    [Layout] FlashImage flash = null!;

    BattleItemListItemParam? param;
    ItemThumbnail? thumbnail;
    CharacterThumbnail? holder;

    public void Setup(BattleItemListItemParam param)
    {
        this.param = param;
        var owned = param.userBattleItem;
        itemRoot.Active = param.battleItem != null;
        takeOff.Active = param.battleItem == null || param.isInitialItem;
        takeOffText.Value = param.isInitialItem ? "デフォルト\n装備" : "はずす";
        selected.Object.Active = tick.Active = param.isSelected;
        ShowGear(param);
        ShowHolder(owned is { equippedCharacterId: > 0 } ? MyUserData.Instance!.GetCharacterFromId(owned.equippedCharacterId) : null);
        if (costText != null)
        {
            costText.Value = owned == null ? "" : $"コスト：{owned.equipCost}";
            costText.Color = param.isSelected ? Const.HalvoBlack : Const.HalvoWhite;
        }
        reason.Active = param.disableReason != BattleItemListItemParam.DisableReason.None;
        reasonText.Value = param.disableReason == BattleItemListItemParam.DisableReason.LowCost ? "コスト不足" : "装備中";
        color.UpdateGraphics(includeInactive: false);
        color.tintColor = reason.Active ? grey : Color.White;
    }

    /// <summary>The chosen one breathes with all guide marks.</summary>
    protected override void OnUpdate()
    {
        if (param is { isSelected: true } && AnimationGuideFactor.instance is { } guide) selected.RendererColor = Color.White.WithAlpha(0.4f + 0.6f * guide.animationGuideFactor);
    }

    [Layout]
    public void OnClickItem()
    {
        if (param is { isClickable: true } && param.onClickItem(param)) flash.Flash();
    }

    [Layout]
    public void OnLongPressItem()
    {
        if (param?.userBattleItem is not { } owned) return;
        var page = new BattleItemDetailPopupScene.Param { userBattleItemData = owned };
        page.SetupEnhanceButton(owned, BattleItemDetailPopupScene.OnPopupClickEnhance);
        BattleItemDetailPopupScene.Open(sceneManager, page);
    }

    void ShowGear(BattleItemListItemParam param)
    {
        if (param.battleItem == null) return;
        thumbnail ??= ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, itemRoot);
        thumbnail.Reset();
        if (param.userBattleItem is { } owned) thumbnail.SetData(owned);
        else thumbnail.SetData(param.battleItem, isDisplayPassiveSlot: false);
    }

    void ShowHolder(CharacterLargeData? character)
    {
        charaRoot.Active = character != null;
        if (character == null) return;
        holder ??= CharacterThumbnail.CreateMediumThumbnail(charaRoot);
        holder.SetData(character);
    }
}
