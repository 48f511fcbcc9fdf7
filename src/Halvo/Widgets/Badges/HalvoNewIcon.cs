using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Marks what is new, and hops now and then. All marks in sight hop together.</summary>
public sealed class HalvoNewIcon : BaseScript, IUiComponent
{
    const double Step = 4 * Const.spf, Rest = 1;

    /// <summary>Flat first, then a little too large.</summary>
    static readonly float[] scales = [1, 0.5f, 1.2f, 1];

    Vector3 fullScale;

    protected override void OnCreate()
    {
        base.OnCreate();
        fullScale = Rect.LocalScale;
    }

    protected override void OnUpdate()
    {
        var place = Time.Now % (3 * Step + Rest) / Step;
        var step = Math.Min((int)place, scales.Length - 2);
        var share = Math.Min(1, (float)(place - step));
        var scale = float.Lerp(scales[step], scales[step + 1], 1 - (1 - share) * (1 - share));
        Rect.LocalScale = fullScale * new Vector3(scale, scale, 1);
    }
}
