using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A character in clothes that he does not wear yet.</summary>
/// <param name="character">Who tries them on.</param>
/// <param name="looks">Gear by kind; null shows what he came with.</param>
public sealed class VisualEquipDummyAvatar(CharacterLargeData character, IReadOnlyDictionary<BattleItem.CategoryType, int?> looks) : IHalvoAvatarRenderingData
{
    public AvatarMasterData? avatarMaster => character.avatarMaster;

    /// <summary>As he will be seen with these looks: where none is chosen, in what he wears.</summary>
    public int GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType categoryType)
    {
        var master = character.characterMaster;
        var canChange = master?.canChangeVisuals?.Find(slot => slot.categoryType == categoryType) is { canChange: true };
        return (canChange ? looks.GetValueOrDefault(categoryType) ?? character.GetEquippedBattleItemId(categoryType) : null)
            ?? master?.initialBattleItems?.Find(slot => slot.categoryType == categoryType)?.battleItemId ?? 0;
    }
}
