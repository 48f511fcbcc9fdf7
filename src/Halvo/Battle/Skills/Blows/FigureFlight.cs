using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// Whoever is sent away by a blow is on his new cell at once, but is seen to hang in the blow for a moment and then to fly there in a low arc.
/// </summary>
public static class FigureFlight
{
    const float FlightTime = 6 * SkillBlow.Frame;
    const float Height = 0.25f;
    const float Nearest = 0.05f;

    public static void Begin(HalvoAvatarController figure, float hold)
    {
        if (figure.avatar.OrNull() is not { } seen) return;
        Tweens.Kill(seen);
        var (start, time, total) = (figure.Placement.Position, 0f, hold + FlightTime);
        Tweens.To(() => time, Move, total, total).Ease(Ease.Linear).Target(seen).OnEnd(() =>
        {
            if (!seen.IsGone()) seen.Placement.LocalPosition = Vector3.Zero;
        });

        void Move(float now)
        {
            time = now;
            var end = figure.Placement.Position;
            var part = Math.Clamp((now - hold) / FlightTime, 0, 1);
            if (Vector3.Distance(start, end) < Nearest) return;
            var way = Vector3.Lerp(start, end, part * (2 - part)) + new Vector3(0, 4 * Height * part * (1 - part), 0);
            seen.Placement.Position = way;
        }
    }
}
