/*
 * Decides whether two looks would dress a figure the same: same master id and same bundle id for
 * bottoms, glove, shoes and tops. HalvoAvatarController relies on this to skip a look that is
 * already shown and to join one that is being put on.
 */
using System.Globalization;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Compares and describes looks, whatever record they come from.</summary>
public static class HalvoAvatarRenderingData
{
    /// <summary>
    /// Two nulls are equal, one null is not. Two looks without a master count as having the same
    /// one, since both ids are null.
    /// </summary>
    public static bool Equals(IHalvoAvatarRenderingData? a, IHalvoAvatarRenderingData? b) =>
        a == b || a != null && b != null && a.avatarMaster?.id == b.avatarMaster?.id && Same(a, b, BattleItem.CategoryType.Bottoms)
        && Same(a, b, BattleItem.CategoryType.Glove) && Same(a, b, BattleItem.CategoryType.Shoes) && Same(a, b, BattleItem.CategoryType.Tops);

    public static string ToString(IHalvoAvatarRenderingData a) => DebugUtil.GetSB().AppendFormat(CultureInfo.InvariantCulture,
        "HalvoAvatarRenderingData[avatarMasterId:{0} bottoms:{1} glove:{2} shoes:{3} tops:{4}]", a.avatarMaster?.id,
        a.GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType.Bottoms), a.GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType.Glove),
        a.GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType.Shoes), a.GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType.Tops)).ToString();

    static bool Same(IHalvoAvatarRenderingData a, IHalvoAvatarRenderingData b, BattleItem.CategoryType category) =>
        a.GetDisplayBattleItemAssetBundleId(category) == b.GetDisplayBattleItemAssetBundleId(category);
}
