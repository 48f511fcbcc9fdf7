using System;
using System.IO;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The icons of things to own and to buy.</summary>
public static class GoodsPictures
{
    extension(ItemData item)
    {
        public Operation<Asset<Sprite>> LoadThumbnailAsync(SceneObject? owner, CancellationToken? cancellationToken = null) =>
            RowPictures.Require("item_icon", $"icon_item_{item.id}", owner, cancellationToken);
    }

    extension(BattleItemData gear)
    {
        public bool isExistIconAssetBundle => HalvoAssetBundleManifest.Instance.GetUriByKey("battle_item_icon", gear.iconAssetBundleName, out _);
        public bool isExistItemAssetBundle => HalvoAssetBundleManifest.Instance.ContainsAvatarItem(NameOnAvatar(gear));

        /// <summary>A missing icon is a failed operation.</summary>
        public Operation<Asset<Sprite>> LoadThumbnailAsync(SceneObject? owner, CancellationToken? cancellationToken = null) =>
            RowPictures.Find("battle_item_icon", gear.iconAssetBundleName, owner, cancellationToken)
            ?? Operation<Asset<Sprite>>.Fault(new FileNotFoundException($"名前：{gear.iconAssetBundleName}\nサーバーにABが含まれていません"));
    }

    /// <summary>The folder of what a figure wears: "girl_tops_5". An accessory has no word of its own: "girl_5".</summary>
    static string NameOnAvatar(BattleItemData gear)
    {
        if (gear.avatarType is not (Character.AvatarType.Medium or Character.AvatarType.Girl or Character.AvatarType.Large))
            throw new NotSupportedException($"アバタータイプ：[{gear.avatarType}]はサーポートしません");
        var part = gear.categoryType == BattleItem.CategoryType.Accessory ? "" : gear.categoryType.ToString().ToLowerInvariant() + "_";
        return $"{gear.avatarType.ToString().ToLowerInvariant()}_{part}{gear.id}";
    }

    extension(GachaData gacha)
    {
        /// <summary>For gachas that take tickets.</summary>
        public Operation<Asset<Sprite>> LoadGachaTicketIconAsync(SceneObject? owner, CancellationToken? cancellationToken = null)
        {
            Debug.Assert(gacha.ticketItemId is not null && gacha.consumeType == Gacha.ConsumeType.Ticket, "消費アイテムはガチャチケットではない");
            return ItemData.Get(gacha.ticketItemId)!.LoadThumbnailAsync(owner, cancellationToken);
        }
    }

    extension(ExchangeStoneToCoinData row)
    {
        public Operation<Asset<Sprite>> LoadIconAsync(SceneObject? owner) => RowPictures.Require("shop_icon", $"coin_icon_{row.imageId}", owner);
    }

    extension(ShopProductMultiData row)
    {
        public Operation<Asset<Sprite>> LoadIconAsync(SceneObject? owner) => RowPictures.Find("shop_icon", $"shop_icon_{row.imageId}", owner)
            ?? Operation<Asset<Sprite>>.Fault(new FileNotFoundException("AssetBundleDatabaseError"));
    }

    extension(MarketItemLargeData row)
    {
        public Operation<Asset<Sprite>> LoadIconAsync(SceneObject? owner) => RowPictures.Require("shop_icon", $"stone_icon_{row.imageId}", owner);
    }
}
