using System;
using System.Numerics;

namespace Engine;

/// <summary>
/// What the masks over a batch come down to: upright rectangles cut at whole pixels for free; soft, turned and picture masks
/// are evaluated for each pixel.
/// </summary>
sealed class MaskState
{
    public const int Most = 4;

    readonly Matrix4x4[] toArea = new Matrix4x4[Most];
    readonly Vector4[] edges = new Vector4[Most];

    public int Count { get; private set; }

    public Sprite? Picture { get; private set; }

    /// <summary>Left, bottom, right and top edge of what shows, in real pixels.</summary>
    public (int Left, int Bottom, int Right, int Top) Cut { get; private set; }

    public bool IsEmpty => Cut.Right <= Cut.Left || Cut.Top <= Cut.Bottom;

    public ref readonly Matrix4x4 ToArea(int index) => ref toArea[index];

    public Vector4 Edges(int index) => edges[index];

    public void Read(DrawMask? innermost, View view)
    {
        Count = 0;
        Picture = null;
        Cut = (0, 0, (int)view.Pixels.X, (int)view.Pixels.Y);
        for (var mask = innermost; mask != null; mask = mask.Parent)
        {
            if (mask.Area.Width <= 0 || mask.Area.Height <= 0)
            {
                Cut = default;
                return;
            }
            var picture = Picture == null ? mask.Picture.OrNull() : null;
            if (!CutUpright(mask, view, out var size) || mask.Softness != Vector2.Zero || picture != null) AddEvaluated(mask, picture, size, view);
        }
    }

    /// <summary>Takes an upright mask into the cut; answers false for a turned one. Gives the lengths of its sides in pixels.</summary>
    bool CutUpright(DrawMask mask, View view, out Vector2 size)
    {
        var toWorld = Geometry.Invert(mask.ToLocal);
        var area = mask.Area;
        size = new Vector2(1000);
        if (!view.Project(Vector3.Transform(new Vector3(area.X, area.Y, 0), toWorld), out var a)
            || !view.Project(Vector3.Transform(new Vector3(area.X, area.Top, 0), toWorld), out var b)
            || !view.Project(Vector3.Transform(new Vector3(area.Right, area.Top, 0), toWorld), out var c)
            || !view.Project(Vector3.Transform(new Vector3(area.Right, area.Y, 0), toWorld), out var d)) return false;
        size = new Vector2((d - a).Length(), (b - a).Length());
        const float near = 0.05f;
        var upright = MathF.Abs(a.X - b.X) < near && MathF.Abs(c.X - d.X) < near && MathF.Abs(a.Y - d.Y) < near && MathF.Abs(b.Y - c.Y) < near;
        if (!upright) return false;
        var (min, max) = (Vector2.Min(a, c), Vector2.Max(a, c));
        Cut = (Math.Max(Cut.Left, Round(min.X)), Math.Max(Cut.Bottom, Round(min.Y)), Math.Min(Cut.Right, Round(max.X)), Math.Min(Cut.Top, Round(max.Y)));
        return true;
    }

    static int Round(float edge) => (int)MathF.Floor(Math.Clamp(edge, -1e6f, 1e6f) + 0.5f);

    void AddEvaluated(DrawMask mask, Sprite? picture, Vector2 size, View view)
    {
        if (Count == Most)
        {
            if (picture == null) return;
            Count--;
        }
        var place = Count++;
        if (picture != null)
        {
            // The mask with the picture is always the first one.
            (toArea[place], edges[place]) = (toArea[0], edges[0]);
            place = 0;
            Picture = picture;
        }
        var area = mask.Area;
        toArea[place] = Matrix4x4.CreateTranslation(view.Origin) * mask.ToLocal
            * Matrix4x4.CreateTranslation(-area.X, -area.Y, 0) * Matrix4x4.CreateScale(1 / area.Width, 1 / area.Height, 1);
        // Hard edges fade over one pixel.
        var soft = mask.Softness;
        edges[place] = new Vector4(
            soft.X > 0 ? area.Width / soft.X : size.X,
            soft.Y > 0 ? area.Height / soft.Y : size.Y,
            soft.X > 0 ? 0 : 0.5f,
            soft.Y > 0 ? 0 : 0.5f);
    }
}
