using Engine;

namespace Halvo;

/// <summary>A small picture and an amount: what a mission brings besides its first reward.</summary>
public sealed class MissionExtraReward : BaseScript, IUiComponent
{
    const float PictureWidth = 34;

    [Layout] SceneObject picture = null!;
    [Layout] Text amount = null!;

    ItemThumbnail? thumbnail;

    /// <summary>Answers where the next one can stand.</summary>
    public float Show(ProductDataWithAmount? reward, float x)
    {
        Object.Active = reward != null;
        if (reward == null) return x;
        thumbnail ??= ItemThumbnail.Create(ItemThumbnail.SizeType.Size80x80, picture);
        thumbnail.Reset();
        thumbnail.SetData(reward);
        thumbnail.DisableTouch();
        amount.Value = reward.GetDisplayAmountWithoutUnit();
        Rect.X = x;
        return x + PictureWidth + amount.PreferredWidth + 10;
    }

    public void SetColor(Color color) => amount.Color = color;
}
