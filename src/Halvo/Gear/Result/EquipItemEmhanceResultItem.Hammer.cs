/*
 * Lays three hammer blows out on one Sequence, with times counted in frames of Const.spf.
 * StartHammer begins with RestHammer, which kills a running sequence, so it can be called again in
 * the middle of one.
 */
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Three blows while the points count up, faster each time; the last one counts.</summary>
public sealed partial class EquipItemEmhanceResultItem
{
    const float Raised = 60;
    const float Struck = -33;
    /// <summary>
    /// First frames of the blows. A blow and its raising take 11 frames, just the gap from 20 to
    /// 31; a smaller gap would make two turns overlap.
    /// </summary>
    static readonly int[] blows = [6, 20, 31];

    [Layout] UiRect _hammer = null!;
    [Layout] SceneObject _blow = null!;
    [Layout] Image _sparks = null!;
    [Layout] List<Sprite> _sparkSprites = [];

    Sequence? hammering;

    void RestHammer()
    {
        hammering?.Kill();
        _hammer.LocalAngles = new(0, 0, Raised);
        _blow.Active = _sparks.Object.Active = false;
    }

    void StartHammer()
    {
        RestHammer();
        hammering = new Sequence();
        foreach (var frame in blows)
        {
            var at = frame * Const.spf;
            hammering.Insert(at, _hammer.TurnTo(Struck, 2 * Const.spf)).Insert(at + 2 * Const.spf, Strike);
            for (var i = 1; i < 5; i++) hammering.Insert(at + (2 + i * 2.5) * Const.spf, NextSparks);
            hammering.Insert(at + 5 * Const.spf, () => _blow.Active = false);
            if (frame != blows[^1]) hammering.Insert(at + 6 * Const.spf, _hammer.TurnTo(Raised, 5 * Const.spf).Ease(Ease.OutQuad));
        }
    }

    void Strike()
    {
        _blow.Active = _sparks.Object.Active = true;
        NextSparks();
        _body.Rect.Shake(0.15, 5);
    }

    /// <summary>
    /// A sprite outside the list has index -1 and leads to the first; the last wraps round. The
    /// list must not be empty.
    /// </summary>
    void NextSparks() => _sparks.ReplaceSprite(_sparkSprites[(_sparkSprites.IndexOf(_sparks.Sprite!) + 1) % _sparkSprites.Count]);
}
