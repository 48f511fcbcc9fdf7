using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The gift for all goals of a scenario.</summary>
public sealed class BattlePveResultCompleteItem : BaseScript
{
    [Layout] UiRect root = null!;
    [Layout] SceneObject thumbnailRoot = null!;
    [Layout] CountupScore amount = null!;
    [Layout] Image amountBg = null!;
    [Layout] Image effect = null!;

    ItemThumbnail? _thumbnail;

    public void SetData(ProductDataWithAmount reward)
    {
        _thumbnail ??= ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, thumbnailRoot);
        _thumbnail.SetData(reward);
        amount.SetScore(reward.GetRewardAmount(), reward.GetRewardAmount());
        root.Object.Active = false;
    }

    public Sequence ShowSequence() => new Sequence()
        .Call(() =>
        {
            effect.Rect.LocalScale = Vector3.Zero;
            effect.Color = effect.Color.WithAlpha(1);
            root.Object.Active = true;
            root.LocalScale = new Vector3(2.2f, 2.2f, 1);
        })
        .Wait(0.1)
        .Append(root.ScaleTo(new Vector3(1.8f, 1.8f, 1), 0.15)).Join(_thumbnail!.FadeIn(0.15f)).Join(effect.Rect.ScaleTo(new Vector3(0.8f, 0.8f, 1), 0.15));

    public Sequence HideSequence(double duration) => new Sequence()
        .Append(amountBg.FadeTo(0, duration)).Join(amount.value.FadeTo(0, duration)).Join(effect.FadeTo(0, duration)).Join(_thumbnail!.FadeOut((float)duration))
        .Call(Hide);

    public void Hide() => root.Object.Active = false;
}
