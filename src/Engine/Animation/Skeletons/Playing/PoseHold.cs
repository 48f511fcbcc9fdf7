using System;

namespace Engine;

/// <summary>Says which moment of a motion is seen while its pose is held and while it catches up.</summary>
struct PoseHold(TrackEntry? entry, float seconds, float catchUp)
{
    TrackEntry? entry = entry;
    float heldAt = entry?.Time ?? 0;
    float left = seconds;
    float behind;

    public float PoseOf(TrackEntry playing, float passed)
    {
        if (left <= 0 && behind <= 0) return playing.Time;
        // Whatever begins meanwhile is seen in its first moment.
        if (playing != entry) (entry, heldAt) = (playing, 0);
        if (left > 0)
        {
            left -= passed;
            var pose = Math.Min(heldAt, playing.Time);
            behind = playing.Time - pose;
            if (left <= 1e-4f) (left, catchUp) = (0, behind / Math.Max(catchUp, 1e-3f));
            return pose;
        }
        behind = Math.Max(0, behind - catchUp * passed);
        return Math.Max(0, playing.Time - behind);
    }
}
