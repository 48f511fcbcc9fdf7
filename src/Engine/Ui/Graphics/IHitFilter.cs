using System.Numerics;

namespace Engine;

/// <summary>May refuse touches on the graphic it is, or stands beside.</summary>
public interface IHitFilter
{
    /// <param name="point">In screen pixels.</param>
    /// <param name="camera">Null for a canvas above all cameras.</param>
    bool Accepts(Vector2 point, Camera? camera);
}
