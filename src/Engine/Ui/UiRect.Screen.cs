using System.Numerics;

namespace Engine;

public sealed partial class UiRect
{
    /// <summary>
    /// The place on this rectangle's plane that shows at a screen pixel, also outside the rectangle. Without a camera the world is in pixels.
    /// False when the plane is not hit.
    /// </summary>
    public bool ScreenToLocal(Vector2 pixel, Camera? camera, out Vector2 local)
    {
        local = default;
        var inverse = ToLocalMatrix;
        if (inverse == default) return false;
        Vector3 point;
        if (camera == null) point = Vector3.Transform(new Vector3(pixel, Position.Z), inverse);
        else
        {
            var ray = camera.ScreenToRay(pixel);
            var start = Vector3.Transform(ray.Origin, inverse);
            var way = Vector3.TransformNormal(ray.Direction, inverse);
            var distance = way.Z == 0 ? -1 : -start.Z / way.Z;
            if (distance < 0) return false;
            point = start + way * distance;
        }
        local = new Vector2(point.X, point.Y);
        return float.IsFinite(local.X + local.Y);
    }

    /// <summary>The screen pixel at which a local point shows.</summary>
    public Vector2 LocalToScreen(Vector2 local, Camera? camera)
    {
        var world = ToWorld(new Vector3(local, 0));
        if (camera != null) world = camera.WorldToScreen(world);
        return new Vector2(world.X, world.Y);
    }
}
