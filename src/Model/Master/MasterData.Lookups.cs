using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Engine;

namespace Halvo.Models.Data;

public static partial class MasterData
{
    public static ErrorData? GetErrorData(int errorCode) => ErrorData.Get(errorCode);

    /// <summary>The level table of a rarity and class; null when either is absent.</summary>
    public static List<SkillLevelMasterData>? GetSkillLevelMasterDatas(int? rarity, int? classType) => rarity is null || classType is null
        ? null
        : skilllevelmasters.Where(row => row.rarity == rarity && row.classType == classType).ToList();

    public static List<ShopProductContentData> GetShopProductContentDatas(int shopProductMultiId) =>
        shopproductcontents.Where(row => row.shopProductMultiId == shopProductMultiId).ToList();

    public static ColorData? GetColorDataFromColorName(string colorName) => colors.FirstOrDefault(row => row.name == colorName);

    public static Color32 GetColor32FromColorName(string colorName) =>
        GetColorDataFromColorName(colorName)?.GetColor32() ?? new Color32(255, 255, 255, 255);

    public static string GetColorCodeFromColorName(string colorName) => GetColorDataFromColorName(colorName)?.code ?? "FFFFFFFF";

    /// <summary>A campaign of the shop has begun since the player last looked.</summary>
    public static bool HasShopNotice(DateTime now)
    {
        var seen = DateTimeUtil.ReadBinary(MyUserData.LoadLastCheckMarketStartAt()) ?? default;
        return marketitems.Any(item => item.isCampaign && item.isOpen(now) && item.startAt > seen);
    }

    /// <inheritdoc cref="HasShopNotice"/>
    public static bool HasGachaNotice(DateTime now)
    {
        var seen = DateTimeUtil.ReadBinary(MyUserData.LoadLastCheckEventGachaStartAt()) ?? default;
        return gachas.Any(gacha => gacha.isEvent && gacha.IsOpen(now) && gacha.startAt > seen);
    }

    /// <summary>A campaign collection that the player has not looked past, or one that is about to close.</summary>
    public static bool HasCollectionNotice(DateTime now)
    {
        var seen = MyUserData.LoadLastCheckCollectionId();
        return collections.Any(row => row.IsOpen(now) && (row.IsCampain(now) && row.id >= seen || row.IsCloseSoon()));
    }

    /// <summary>The newest event gacha not yet seen, or -1.</summary>
    public static int GetCampaignEventGachaId(DateTime now)
    {
        var seen = MyUserData.LoadLastCheckEventGachaId();
        return gachas.Where(gacha => gacha.isEvent && gacha.IsOpen(now) && gacha.id > seen)
            .Select(gacha => gacha.id).DefaultIfEmpty(-1).Max();
    }

    /// <summary>The newest campaign item of the shop not yet seen, or -1.</summary>
    public static int GetCampaignMarketItemId(DateTime now)
    {
        var seen = MyUserData.LoadLastCheckMarketItemId();
        return marketitems.Where(item => item.isCampaign && item.isOpen(now) && item.id > seen)
            .Select(item => item.id).DefaultIfEmpty(-1).Max();
    }
}
