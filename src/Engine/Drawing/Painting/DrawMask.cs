using System;
using System.Numerics;

namespace Engine;

/// <summary>
/// What cuts off the pieces drawn under it: a rectangle anywhere in space, with soft edges or the alpha of a picture on wish.
/// One object per mask, shared by all pieces below: pieces with the same mask can be drawn together.
/// </summary>
public sealed class DrawMask
{
    /// <summary>The next mask outside; both hold.</summary>
    public DrawMask? Parent { get; set; }

    /// <summary>From the world to the coordinates of <see cref="Area"/>.</summary>
    public Matrix4x4 ToLocal { get; set; } = Matrix4x4.Identity;

    /// <summary>What shows. Nothing does when width or height is not above 0.</summary>
    public Area Area { get; set; }

    /// <summary>Width of the fading edges, inside the area.</summary>
    public Vector2 Softness { get; set; }

    /// <summary>Its alpha is multiplied in, stretched over <see cref="Area"/>. One picture at a time: the innermost counts.</summary>
    public Sprite? Picture { get; set; }

    /// <summary>Whether a point of the world lies inside this mask and all masks outside it. Pictures do not count.</summary>
    public bool Shows(Vector3 point)
    {
        for (var mask = this; mask != null; mask = mask.Parent)
        {
            var local = Vector3.Transform(point, mask.ToLocal);
            if (!mask.Area.Contains(new Vector2(local.X, local.Y))) return false;
        }
        return true;
    }

    /// <summary>Whether an area, moved into the world, lies wholly outside this mask or one outside it.</summary>
    internal bool Hides(in Area area, in Matrix4x4 toWorld)
    {
        for (var mask = this; mask != null; mask = mask.Parent)
        {
            var matrix = toWorld * mask.ToLocal;
            var center = Vector3.Transform(new Vector3(area.Center, 0), matrix);
            var across = (MathF.Abs(matrix.M11) * area.Width + MathF.Abs(matrix.M21) * area.Height) / 2;
            var up = (MathF.Abs(matrix.M12) * area.Width + MathF.Abs(matrix.M22) * area.Height) / 2;
            if (center.X + across <= mask.Area.X || center.X - across >= mask.Area.Right || center.Y + up <= mask.Area.Y || center.Y - up >= mask.Area.Top) return true;
        }
        return false;
    }
}
