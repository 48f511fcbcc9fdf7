/*
 * Links an enemy's look to its avatar and to the asset bundles of its clothes.
 */
namespace Halvo.Models.Data;

public class EnemyVisualMasterData : MasterRow<EnemyVisualMasterData>
{
    public int avatarMasterId { get; set; }
    public int topsAssetBundleId { get; set; }
    public int bottomsAssetBundleId { get; set; }
    public int gloveAssetBundleId { get; set; }
    public int shoesAssetBundleId { get; set; }

    private AvatarMasterData? _avatarMaster;

    /// <summary>
    /// Looked up on first read and then kept; a null is tried again.
    /// </summary>
    public AvatarMasterData? avatarMaster => _avatarMaster ??= AvatarMasterData.Get(avatarMasterId);
}
