using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>What makes blows felt.</summary>
public abstract partial class SkillUnitBase
{
    const float CatchUp = 4 * SkillBlow.Frame;
    const float Reach = 0.4f;

    /// <summary>Shakes, darkens and draws lines with every blow; without one only the figures feel it.</summary>
    protected virtual Camera? stageCamera => null;

    protected virtual IEnumerable<HalvoAvatarController> EnumerateBystanders() => [];

    /// <param name="seconds">Until it falls.</param>
    public void AnnounceBlow(SkillBlow? blow, float seconds)
    {
        if (blow != null && stageCamera is { } camera) BlowView.Of(camera).Announce(blow, seconds, EnumerateBystanders());
    }

    /// <summary>Both stand still for a moment, and whoever is sent away flies only then.</summary>
    public void ShowBlow(SkillBlow? blow, HalvoAvatarController attacker, IEnumerable<HalvoAvatarController> targets)
    {
        if (blow == null) return;
        HalvoAvatarController[] struck = [.. targets.Where(target => target != attacker)];
        foreach (var figure in struck.Append(attacker)) figure.avatar?.skeletonAnimation?.State?.Hold(blow.hold, CatchUp);
        foreach (var figure in struck) FigureFlight.Begin(figure, blow.hold);
        if (struck.Length == 0 || stageCamera is not { } camera) return;
        var middle = struck.Aggregate(Vector3.Zero, (sum, figure) => sum + CenterOf(figure)) / struck.Length;
        var way = CenterOf(attacker) - middle;
        BlowView.Of(camera).Strike(blow, middle + way * Math.Min(0.25f, Reach / way.Length()), [.. struck, attacker]);
    }

    static Vector3 CenterOf(HalvoAvatarController figure) => figure.Placement.Position + figure.Placement.DirectionToWorld(BattleEffectBaseExtension.centerOfAvatar);
}
