using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Three blows while the points count up, faster each time; the last one counts.</summary>
public sealed class GearHammer : Component, IUiComponent
{
    const float Raised = 60;
    const float Struck = -33;
    static readonly int[] blows = [6, 20, 31];

    [Layout] SceneObject blow = null!;
    [Layout] Image sparks = null!;
    [Layout] List<Sprite> sparkSprites = [];

    /// <summary>Feels every blow.</summary>
    [Layout] UiRect anvil = null!;

    Sequence? hammering;

    public void Rest()
    {
        hammering?.Kill();
        Rect.LocalAngles = new(0, 0, Raised);
        blow.Active = sparks.Object.Active = false;
    }

    public void Begin()
    {
        Rest();
        hammering = new Sequence();
        foreach (var frame in blows)
        {
            var at = frame * Const.spf;
            hammering.Insert(at, Rect.TurnTo(Struck, 2 * Const.spf)).Insert(at + 2 * Const.spf, Strike);
            for (var i = 1; i < 5; i++) hammering.Insert(at + (2 + i * 2.5) * Const.spf, NextSparks);
            hammering.Insert(at + 5 * Const.spf, () => blow.Active = false);
            if (frame != blows[^1]) hammering.Insert(at + 6 * Const.spf, Rect.TurnTo(Raised, 5 * Const.spf).Ease(Ease.OutQuad));
        }
    }

    void Strike()
    {
        blow.Active = sparks.Object.Active = true;
        NextSparks();
        anvil.Shake(0.15, 5);
    }

    void NextSparks() => sparks.ReplaceSprite(sparkSprites[(sparkSprites.IndexOf(sparks.Sprite!) + 1) % sparkSprites.Count]);
}
