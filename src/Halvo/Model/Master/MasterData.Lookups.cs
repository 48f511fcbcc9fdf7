/*
 * Offers lookups over the master tables by something other than a row's id.
 */
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

public static partial class MasterData
{
    /// <summary>
    /// Callers must allow for a null result.
    /// </summary>
    public static ErrorData? GetErrorData(int errorCode) => ErrorData.Get(errorCode);

    /// <summary>The level table of a rarity and class; null when either is absent.</summary>
    public static List<SkillLevelMasterData>? GetSkillLevelMasterDatas(int? rarity, int? classType) => rarity is null || classType is null
        ? null
        : skilllevelmasters.Where(row => row.rarity == rarity && row.classType == classType).ToList();

    /// <summary>
    /// Scans the table on every call and returns a new list, empty rather than null when no row
    /// matches.
    /// </summary>
    public static List<ShopProductContentData> GetShopProductContentDatas(int shopProductMultiId) =>
        shopproductcontents.Where(row => row.shopProductMultiId == shopProductMultiId).ToList();
}
