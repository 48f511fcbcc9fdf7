using System;
using System.Numerics;

namespace Halvo;

/// <summary>Keeps the camera at a height between two bounds, and its view over the board.</summary>
public readonly struct BattleCameraLimits
{
    /// <summary>The floor ends there. Its last part lies below the cards, so that the front row stands above them.</summary>
    const float FrontOffset = -9.1f;

    /// <summary>The highest ray reaches no farther; from the greatest height half as far, which holds the whole board with everybody on it.</summary>
    const float BackOffset = 6.75f;

    /// <summary>The lowest height, 10.45, times the tangent of half the usual angle of view.</summary>
    const float NearestView = 2.6054776f;

    /// <summary>Backwards along the view. Height first, then depth, as everything here.</summary>
    static readonly Vector2 back = new(0.86602545f, -0.49999997f);

    readonly float _minX, _maxX, _farZ;

    public BattleCameraLimits(int stageSizeX, int stageSizeY)
    {
        BattleCameraController.GetWorldRect(out var minX, out var maxX, out _, out _farZ, -0.5f, stageSizeX - 0.5f, -0.5f, stageSizeY - 0.5f);
        (_minX, _maxX) = (minX + 2 * BattleUtil.scaleX, maxX - 2 * BattleUtil.scaleX);
    }

    /// <summary>How far down and up the camera may go.</summary>
    public (float Lowest, float Highest) GetHeights(float fieldOfViewY) => GetHeights(fieldOfViewY / 2, out _, out _);

    public Vector3 Apply(Vector3 position, float fieldOfViewY)
    {
        var (lowest, highest) = GetHeights(fieldOfViewY / 2, out var lowRay, out var highRay);
        var height = position.Y > highest ? highest : position.Y < lowest ? lowest : position.Y;
        // It slides along its view, so that it goes on looking at the same place.
        var z = position.Z + back.Y * (height - position.Y) / back.X;
        var (low, high) = (lowRay.Y / lowRay.X, highRay.Y / highRay.X);
        var farthest = MathF.Min(_farZ - 0.5f * lowest * (low - high) + height * low, _farZ + BackOffset + height * high);
        return new Vector3(Clamp(position.X, _minX, _maxX), height, Clamp(z, _farZ + FrontOffset + height * low, farthest));
    }

    /// <summary>The lower bound where there is nothing between them.</summary>
    public static float Clamp(float value, float min, float max) => MathF.Max(min, MathF.Min(value, max));

    /// <summary>Where two lines come nearest to each other, on the first one; infinitely far away if they are parallel.</summary>
    public static Vector2 GetIntersection(Vector2 from, Vector2 way, Vector2 otherFrom, Vector2 otherWay)
    {
        var d = otherFrom - from;
        var (a, b, c) = (way.LengthSquared(), otherWay.LengthSquared(), Vector2.Dot(way, otherWay));
        var den = a * b - c * c;
        return den == 0 ? new Vector2(float.MaxValue) : from + way * ((b * Vector2.Dot(way, d) - c * Vector2.Dot(otherWay, d)) / den);
    }

    (float Lowest, float Highest) GetHeights(float half, out Vector2 lowRay, out Vector2 highRay)
    {
        lowRay = Backwards(BattleCameraController.DefaultAngleX + half);
        highRay = Backwards(BattleCameraController.DefaultAngleX - half);
        return (NearestView / MathF.Tan(ToRadians(half)), GetIntersection(new Vector2(0, _farZ + FrontOffset), lowRay, new Vector2(0, _farZ + BackOffset / 2), highRay).X);
    }

    static Vector2 Backwards(float degreesDown)
    {
        var (sin, cos) = MathF.SinCos(ToRadians(degreesDown));
        return new Vector2(sin, -cos);
    }

    static float ToRadians(float degrees) => degrees * MathF.PI / 180;
}
