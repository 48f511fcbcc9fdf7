using Halvo.Models.Data;

namespace Halvo;

/// <summary>Which pictures make a figure: the body's file and the number of each garment.</summary>
public readonly record struct AvatarLook(string FileName, int Tops, int Bottoms, int Glove, int Shoes)
{
    public AvatarLook(IHalvoAvatarRenderingData data) : this(data.avatarMaster?.avatarFileName ?? "",
        data.GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType.Tops), data.GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType.Bottoms),
        data.GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType.Glove), data.GetDisplayBattleItemAssetBundleId(BattleItem.CategoryType.Shoes))
    {
    }

    public int PartOf(BatchCategory category) => category switch
    {
        BatchCategory.Tops => Tops,
        BatchCategory.Bottoms => Bottoms,
        BatchCategory.Glove => Glove,
        BatchCategory.Shoes => Shoes,
        _ => 0,
    };
}
