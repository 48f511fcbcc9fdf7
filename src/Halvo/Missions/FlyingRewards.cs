using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Coins and stones fly from where they were handed over to the counters of the header. Other things have none.</summary>
public sealed class FlyingRewards : BaseScript, IUiComponent
{
    const double Flight = 0.35, Between = 0.06;

    [Layout] Template coin = null!;
    [Layout] Template stone = null!;

    /// <param name="rewards">What has been received.</param>
    /// <param name="header">Where its counters are.</param>
    /// <param name="onArrive">The first one is there; at once if nothing flies.</param>
    public void Fly(IEnumerable<ProductDataWithAmount> rewards, GeneralHeader header, Action onArrive)
    {
        var flying = rewards.Select(reward => reward.type).Where(type => header.GetCounter(type) != null).ToList();
        if (flying.Count == 0)
        {
            onArrive();
            return;
        }
        foreach (var (i, type) in flying.Index())
        {
            var thing = SceneObject.Instantiate(type == Product.Type.Coin ? coin : stone, Object);
            var (from, to) = (Rect.Position, header.GetCounter(type)!.Position);
            var way = new Sequence().Wait(i * Between)
                .Append(thing.Rect.TweenTo(static _ => 0f, (rect, part) => rect.Position = Vector3.Lerp(from, to, part), 1, Flight).Ease(Ease.InCubic))
                .Join(thing.Rect.ScaleTo(0.5f, Flight).Ease(Ease.InCubic));
            if (i == 0) way.Call(onArrive);
            way.OnEnd(() =>
            {
                if (!thing.IsGone()) thing.Destroy();
            });
        }
    }
}
