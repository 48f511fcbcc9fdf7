/*
 * Works out which gear id to show for tops, bottoms, gloves and shoes. The constructor goes
 * through the character's own gear and then the given items, and GetDisplayBattleItemAssetBundleId
 * answers from the ids kept.
 */
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What somebody looks like in his own things, or in those put over them.</summary>
public sealed class DebugCharacterRenderingData : IHalvoAvatarRenderingData
{
    /// <summary>
    /// Stays in a place for which neither the character nor the items have gear.
    /// </summary>
    const int Nothing = -1;

    readonly int _topsId, _bottomsId, _gloveId, _shoesId;

    /// <summary>
    /// Leaves the four ids at 0, not at Nothing, and the avatar master null.
    /// </summary>
    public DebugCharacterRenderingData() { }

    /// <param name="charaMasterData">Who it is.</param>
    /// <param name="items">Later ones cover earlier ones; empty places are passed over.</param>
    public DebugCharacterRenderingData(DebugCharacterMasterData charaMasterData, IEnumerable<BattleItemData?>? items = null)
    {
        (_topsId, _bottomsId, _gloveId, _shoesId) = (Nothing, Nothing, Nothing, Nothing);
        // The character's own gear comes first, so the items win: own tops 5 and an item with tops
        // 9 leave 9. OfType drops the null entries.
        var worn = charaMasterData.battleItems.Select(static item => (item.categoryType, item.battleItemId));
        foreach (var (category, id) in worn.Concat((items ?? []).OfType<BattleItemData>().Select(static item => (item.categoryType, item.id))))
            if (category == BattleItem.CategoryType.Tops) _topsId = id;
            else if (category == BattleItem.CategoryType.Bottoms) _bottomsId = id;
            else if (category == BattleItem.CategoryType.Glove) _gloveId = id;
            else if (category == BattleItem.CategoryType.Shoes) _shoesId = id;
        avatarMaster = charaMasterData.avatarMaster;
    }

    public AvatarMasterData? avatarMaster { get; }

    /// <summary>
    /// Categories other than these four give 0, which differs from the -1 of an empty place.
    /// </summary>
    public int GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType categoryType) => categoryType switch
    {
        BattleItem.CategoryType.Glove => _gloveId,
        BattleItem.CategoryType.Tops => _topsId,
        BattleItem.CategoryType.Bottoms => _bottomsId,
        BattleItem.CategoryType.Shoes => _shoesId,
        _ => 0,
    };
}
