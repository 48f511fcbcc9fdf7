using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Where a content goes while two fingers scale it: from its place towards the point between them.</summary>
/// <param name="beginScale">Its scale when they came.</param>
/// <param name="from">Its place then, at scale 1.</param>
/// <param name="to">Its place at the end, at scale 1.</param>
readonly record struct PinchPose(float beginScale, Vector2 from, Vector2 to)
{
    public void Place(UiRect content, float scale, float minScale, float maxScale)
    {
        var part = maxScale != beginScale ? (scale - beginScale) / (maxScale - beginScale) : (beginScale - scale) / (beginScale - minScale);
        content.LocalScale = new Vector3(scale);
        content.LocalPosition = new Vector3(Vector2.Lerp(from, to, Math.Clamp(part, 0, 1)) * scale, 0);
    }

    /// <summary>How much a step of the fingers scales.</summary>
    public static float Factor(float distance, float before, float sensitivity) => before <= 0 ? 1 : 1 + sensitivity * (distance / before - 1);
}
