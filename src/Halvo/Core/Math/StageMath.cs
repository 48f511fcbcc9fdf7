using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Geometry between interface and stage.</summary>
public static class StageMath
{
    const float ToRadians = MathF.PI / 180;

    extension(MathUtil)
    {
        public static bool GetIntersectionToGround(Ray ray, out Vector3 intersection) => GetIntersectionToGround(ray.Origin, ray.Direction, out intersection);

        /// <summary>Where a ray meets the ground; NaN when it does not.</summary>
        public static bool GetIntersectionToGround(Vector3 rayOrigin, Vector3 rayDirection, out Vector3 intersection)
        {
            intersection = new Vector3(float.NaN);
            if (rayDirection.Y == 0) return false;
            var distance = -rayOrigin.Y / rayDirection.Y;
            if (!(distance > 0)) return false;
            intersection = rayOrigin + distance * rayDirection;
            return true;
        }

        /// <summary>The point before the stage's camera that covers a point of the interface.</summary>
        public static Vector3 GetUiWorldPosition(Camera camera2d, Camera camera3d, Vector3 worldPosition2d, float uiPlaneDistance) =>
            camera3d.ScreenToRay(Flat(camera2d.WorldToScreen(worldPosition2d))).At(uiPlaneDistance);

        /// <summary>The place in a rectangle of the interface that covers a point of the stage.</summary>
        public static Vector2 GetUiLocalPositionFromWorldPosition(Camera camera2d, Camera camera3d, Vector3 worldPosition, UiRect parent)
        {
            parent.ScreenToLocal(Flat(camera3d.WorldToScreen(worldPosition)), camera2d, out var local);
            return local;
        }

        /// <summary>Evenly spread over the disc.</summary>
        public static Vector2 MakeRandomPointInCircle(float radius)
        {
            var (sin, cos) = MathF.SinCos(Rng.Range(-MathF.PI, MathF.PI));
            return new Vector2(cos, sin) * (MathF.Sqrt(Rng.Range(0f, 1f)) * radius);
        }

        /// <summary>The same on the plane that faces the camera.</summary>
        public static Vector3 MakeRandomPointInCircleOnViewPerpendicularPlane(float radius, Camera camera3d)
        {
            var point = MakeRandomPointInCircle(radius);
            var (sin, cos) = MathF.SinCos((90 - Pitch(camera3d)) * ToRadians);
            return new Vector3(point.X, sin * point.Y, cos * point.Y);
        }

        public static Vector3 GetCenterWorldPosition(UiRect rect)
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            rect.GetWorldCorners(corners);
            return (corners[0] + corners[1] + corners[2] + corners[3]) / 4;
        }

        /// <summary>The pivot counts from 0 to 1 over the rectangle, in its own directions.</summary>
        public static Vector3 GetWorldPositionInRect(UiRect rect, float pivotX, float pivotY)
        {
            var place = new Vector2(Math.Clamp(pivotX, 0, 1) - 0.5f, Math.Clamp(pivotY, 0, 1) - 0.5f) * rect.SizeDelta;
            return GetCenterWorldPosition(rect) + rect.VectorToWorld(new Vector3(place, 0));
        }

        /// <summary>The fractions count from 0 to 1 over what the rectangle covers, in the world's directions.</summary>
        public static Vector3 GetInterpolatedWorldPosition(UiRect rect, float x, float y)
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            rect.GetWorldCorners(corners);
            var min = Vector3.Min(Vector3.Min(corners[0], corners[1]), Vector3.Min(corners[2], corners[3]));
            var max = Vector3.Max(Vector3.Max(corners[0], corners[1]), Vector3.Max(corners[2], corners[3]));
            var depth = (corners[0].Z + corners[1].Z + corners[2].Z + corners[3].Z) / 4;
            return new Vector3(float.Lerp(min.X, max.X, Math.Clamp(x, 0, 1)), float.Lerp(min.Y, max.Y, Math.Clamp(y, 0, 1)), depth);
        }

        public static Vector3 GetWorldPositionOnBillboard(Camera camera3d, Vector3 worldPositionY0, float heightOnBillboard) =>
            ModifyPositionOnBillboard(worldPositionY0, camera3d, 0, heightOnBillboard);

        /// <summary>Moves along a figure that faces the camera.</summary>
        public static Vector3 ModifyPositionOnBillboard(Vector3 position, Camera camera3d, float x, float y)
        {
            var (sin, cos) = MathF.SinCos(Pitch(camera3d) * ToRadians);
            return position + new Vector3(x, cos * y, sin * y);
        }

        /// <summary>How far from the stage's camera a picture has the size that it has on the canvas.</summary>
        public static float CalcPerPixelPlaneDistanceAgainstCanvas(Canvas canvas, Camera camera2d, Camera camera3d, float pixelsPerUnit) =>
            pixelsPerUnit / (canvas.Placement.LocalScale.Y / camera2d.HalfHeight * MathF.Tan(camera3d.FieldOfView * 0.5f * ToRadians));
    }

    static float Pitch(Camera camera) => camera.Placement.Angles.X;

    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
}
