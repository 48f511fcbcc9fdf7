using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>Draws the world into the window or a texture. A disabled camera still converts points.</summary>
public sealed class Camera : Component
{
    static readonly List<Camera> all = [];
    static Camera? main;

    /// <summary>Raised after a camera has drawn, still in the same frame.</summary>
    public static event Action<Camera>? Rendered;

    /// <summary>The camera of the interface; the game sets it.</summary>
    public static Camera? Main
    {
        get => main.OrNull();
        set => main = value;
    }

    /// <summary>All enabled cameras.</summary>
    public static IReadOnlyList<Camera> All => all;

    [Layout]
    public bool Perspective { get; set; }

    /// <summary>Half of the height that an orthographic camera shows, in world units.</summary>
    [Layout]
    public float HalfHeight { get; set; } = 3.2f;

    /// <summary>The vertical angle of a perspective camera in degrees.</summary>
    [Layout]
    public float FieldOfView { get; set; } = 60;

    [Layout]
    public float Near { get; set; } = 0.3f;

    [Layout]
    public float Far { get; set; } = 1000;

    /// <summary>Later ones draw over earlier ones.</summary>
    [Layout]
    public int Order { get; set; }

    /// <summary>The layers it draws; null = all.</summary>
    [Layout]
    public string[]? Layers { get; set; }

    /// <summary>What the picture is cleared with before; null = it is drawn over what is there.</summary>
    [Layout]
    public Color? ClearColor { get; set; }

    /// <summary>The window if null.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>Width by height; that of the picture unless set. 0 goes back to it.</summary>
    public float Aspect
    {
        get => aspect > 0 ? aspect : TargetSize.X / TargetSize.Y;
        set => aspect = value;
    }

    // Only the own value is copied with an object, not that of the picture.
    [Layout] float aspect;

    /// <summary>Drawn after everything else that this camera sees.</summary>
    public List<CommandList> Commands { get; } = [];

    /// <summary>The picture in pixels.</summary>
    public Vector2 TargetSize => Target is { } texture ? new Vector2(texture.Width, texture.Height) : new Vector2(Screen.Width, Screen.Height);

    /// <summary>From the world to the camera: x right, y up, z towards the viewer.</summary>
    public Matrix4x4 ViewMatrix
    {
        get
        {
            var turn = Placement.Rotation;
            var place = Matrix4x4.CreateFromQuaternion(turn);
            place.Translation = Placement.Position;
            Matrix4x4.Invert(place, out var view);
            return view * Matrix4x4.CreateScale(1, 1, -1);
        }
    }

    public Matrix4x4 ProjectionMatrix
    {
        get
        {
            var depth = Math.Max(Far - Near, 1e-6f);
            if (!Perspective)
            {
                return new Matrix4x4(
                    1 / (HalfHeight * Aspect), 0, 0, 0,
                    0, 1 / HalfHeight, 0, 0,
                    0, 0, -2 / depth, 0,
                    0, 0, -(Far + Near) / depth, 1);
            }
            var scale = 1 / MathF.Tan(FieldOfView * MathF.PI / 360);
            return new Matrix4x4(
                scale / Aspect, 0, 0, 0,
                0, scale, 0, 0,
                0, 0, -(Far + Near) / depth, -1,
                0, 0, -2 * Far * Near / depth, 0);
        }
    }

    /// <summary>Pixels from the lower left corner, and the distance along the view.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var seen = Vector3.Transform(point, ViewMatrix);
        var flat = Vector4.Transform(new Vector4(seen, 1), ProjectionMatrix);
        var w = flat.W == 0 ? 1e-9f : flat.W;
        var size = TargetSize;
        return new Vector3((flat.X / w + 1) / 2 * size.X, (flat.Y / w + 1) / 2 * size.Y, -seen.Z);
    }

    /// <summary>The point at a distance along the view (z) that shows at a pixel.</summary>
    public Vector3 ScreenToWorld(Vector3 point)
    {
        var size = TargetSize;
        var half = Perspective ? MathF.Tan(FieldOfView * MathF.PI / 360) * point.Z : HalfHeight;
        var x = (point.X / size.X * 2 - 1) * half * Aspect;
        var y = (point.Y / size.Y * 2 - 1) * half;
        return Placement.Position + Vector3.Transform(new Vector3(x, y, point.Z), Placement.Rotation);
    }

    /// <summary>Starts at the near plane.</summary>
    public Ray ScreenToRay(Vector2 pixel)
    {
        var start = ScreenToWorld(new Vector3(pixel, Near));
        var end = ScreenToWorld(new Vector3(pixel, Near + 1));
        return new Ray(start, Vector3.Normalize(end - start));
    }

    internal bool Shows(string layer)
    {
        if (Layers == null) return true;
        foreach (var name in Layers)
            if (name == layer) return true;
        return false;
    }

    /// <summary>Whether it can draw now: a camera whose texture has gone cannot.</summary>
    internal bool IsReady => Target is not { Gone: true };

    internal void Describe(View view, Vector2 pixels)
    {
        var turn = Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Placement.Rotation)) * Matrix4x4.CreateScale(1, 1, -1);
        view.Set(turn * ProjectionMatrix, Placement.Position, Placement.Forward, pixels);
    }

    protected override void OnEnable() => all.Add(this);

    protected override void OnDisable() => all.Remove(this);

    /// <summary>Answers whether anybody was told, who may have changed something.</summary>
    internal bool RaiseRendered()
    {
        if (Rendered is not { } handlers) return false;
        foreach (var handler in System.Delegate.EnumerateInvocationList(handlers)) Guard.Run(handler, this);
        return true;
    }

    internal static void Reset()
    {
        all.Clear();
        main = null;
        Rendered = null;
    }
}
