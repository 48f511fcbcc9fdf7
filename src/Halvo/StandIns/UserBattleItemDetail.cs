using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Name, picture, size and values of a piece of gear; comparisons are missing.</summary>
public class UserBattleItemDetail : BaseScript, IUiComponent
{
    [Layout("name")] Text itemName = null!;
    [Layout] SceneObject thumbnailRoot = null!;
    [Layout] Text avatarTypeText = null!;
    [Layout] Text itemPower = null!;
    [Layout] Text itemTechnique = null!;
    [Layout] Text itemDefence = null!;
    [Layout] Text itemCost = null!;

    ItemThumbnail? thumbnail;

    public void SetCategory(BattleItem.CategoryType category)
    {
    }

    public virtual void Setup(UserBattleItemData owned, UserBattleItemData? equippedItem)
    {
        ShowHead(owned.battleItemData!);
        thumbnail!.SetData(owned);
        ShowValues(owned.power, owned.technique, owned.defense, owned.equipCost);
    }

    public void Setup(BattleItemData gear)
    {
        ShowHead(gear);
        thumbnail!.SetData(gear, isDisplayPassiveSlot: true);
        ShowValues(gear.GetPowerByLevel(1), gear.GetTechniqueByLevel(1), gear.GetDefenseByLevel(1), gear.equipCost);
    }

    void ShowHead(BattleItemData gear)
    {
        thumbnail ??= ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, thumbnailRoot);
        thumbnail.Reset();
        itemName.Value = gear.name;
        avatarTypeText.Value = "サイズ:" + (gear.categoryType == BattleItem.CategoryType.Accessory ? "全" : gear.avatarType switch
        {
            Character.AvatarType.Girl => "S",
            Character.AvatarType.Medium => "M",
            _ => "L",
        });
    }

    void ShowValues(int power, int technique, int defence, int cost) =>
        (itemPower.Value, itemTechnique.Value, itemDefence.Value, itemCost.Value) = ($"{power}", $"{technique}", $"{defence}", $"{cost}");
}
