using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What newcomers get for completing the whole set, and the moment when they do.</summary>
public sealed class OrdealBeginnerPanel : BaseScript, IUiComponent
{
    const double Frame = Const.spf;

    [Layout] SceneObject thumbnailRoot = null!;
    [Layout] Text amount = null!;
    [Layout] Image get = null!;
    [Layout] Image flash = null!;

    ItemThumbnail? thumbnail;

    public void Show(bool isShown)
    {
        Object.Active = isShown;
        get.Object.Active = flash.Object.Active = false;
        if (!isShown) return;
        var reward = new ProductDataWithAmount(Product.Type.Stone, MasterData.Constant.ORDEAL_BEGINNER_REWARD_STONE, 1, null);
        if (thumbnail == null)
        {
            thumbnail = ItemThumbnail.Create(ItemThumbnail.SizeType.Size80x80, thumbnailRoot);
            thumbnail.Object.MoveToBack();
            thumbnail.SetData(reward);
            thumbnail.SetOnClickDefault();
        }
        amount.Value = "x" + reward.GetRewardAmount();
    }

    /// <summary>Flash, stamp, and the panel goes.</summary>
    /// <param name="reading">How much longer it hangs there with its stamp.</param>
    public Sequence Complete(double reading) => new Sequence()
        .Call(() => flash.Object.Active = true).Wait(2 * Frame)
        .Call(() => flash.Object.Active = false).Wait(8 * Frame)
        .Call(() =>
        {
            get.Object.Active = true;
            get.Rect.LocalScale = new Vector3(3, 3, 1);
        })
        .Append(get.Rect.ScaleTo(1, 4 * Frame).Ease(Ease.OutBack)).Wait(16 * Frame + reading)
        .Call(() => Object.Active = false);
}
