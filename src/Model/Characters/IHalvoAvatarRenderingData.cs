using Halvo.Models.Data;

namespace Halvo;

/// <summary>What is needed to draw somebody's figure.</summary>
public interface IHalvoAvatarRenderingData
{
    AvatarMasterData? avatarMaster { get; }

    /// <summary>The gear whose picture is drawn in a slot.</summary>
    int GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType categoryType);
}
