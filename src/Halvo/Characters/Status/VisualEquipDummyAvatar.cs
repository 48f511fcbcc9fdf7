using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A character in clothes that he does not wear yet.</summary>
/// <param name="character">Who tries them on.</param>
/// <param name="looks">Gear by kind; null shows what he came with.</param>
public sealed class VisualEquipDummyAvatar(CharacterLargeData character, IReadOnlyDictionary<BattleItem.CategoryType, int?> looks) : IHalvoAvatarRenderingData
{
    public AvatarMasterData? avatarMaster => character.avatarMaster;

    public int GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType categoryType) =>
        character.characterMaster?.canChangeVisuals?.Find(slot => slot.categoryType == categoryType) is { canChange: true } && looks.GetValueOrDefault(categoryType) is { } look
            ? look : character.GetEquippedBattleItemId(categoryType) ?? character.GetDisplayBattleItemAssetBundleId(categoryType);
}
