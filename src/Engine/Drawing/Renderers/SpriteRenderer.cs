/*
 * Draws a sprite by transforming its vertices on the processor and writing them into space taken
 * from the draw list. Draw skips sprites that are missing, gone or without alpha, then calls the
 * static Write, which SpriteMask also uses to draw its own shape. Write drops what the view cannot
 * see before it takes any space.
 */
using System;
using System.Numerics;

namespace Engine;

/// <summary>A picture in the world. A negative scale mirrors it.</summary>
public class SpriteRenderer : WorldRenderer
{
    [Layout]
    public Sprite? Sprite { get; set; }

    [Layout]
    public Color Color { get; set; } = Color.White;

    /// <summary>Multiplied with <see cref="Color"/> and never touched by it: for tints of whole groups.</summary>
    public Color RendererColor { get; set; } = Color.White;

    /// <summary>Where it shows relative to all <see cref="SpriteMask"/>s that its camera sees.</summary>
    [Layout("mask")]
    public MaskMode MaskMode
    {
        get;
        set
        {
            field = value;
            // Setting None again does not clear the flag, as other renderers may still use masks.
            StencilState.IsUsed |= value != MaskMode.None;
        }
    }

    public override Box Bounds => Sprite is { Gone: false } sprite
        ? Box.Around(sprite.Area, Placement.ToWorldMatrix)
        : new Box(Placement.Position, Placement.Position);

    protected internal override void Draw(DrawList list)
    {
        // DrawnPlace is the placement that Renderables.Sort last stored, whereas Bounds reads the
        // current one.
        if (Sprite is { Gone: false } sprite && Color.A > 0) Write(list, sprite, DrawnPlace.ToWorldMatrix, Color * RendererColor, SharedMaterial, MaskMode);
    }

    internal static void Write(DrawList list, Sprite sprite, in Matrix4x4 matrix, Color color, Material? material, MaskMode mode)
    {
        var texture = sprite.Texture;
        var right = new Vector3(matrix.M11, matrix.M12, matrix.M13);
        var up = new Vector3(matrix.M21, matrix.M22, matrix.M23);
        var origin = matrix.Translation;
        // The longer axis scales the reach: with scales 2 and 3 the radius is three times Reach.
        if (texture.Gone || !list.View.Sees(origin, sprite.Reach * MathF.Sqrt(MathF.Max(right.LengthSquared(), up.LengthSquared())))) return;
        var vertices = sprite.Vertices;
        var triangles = sprite.Triangles;
        var uvs = sprite.PageUvs;
        var tint = ((Color32)color).Premultiplied;
        var allowed = Shortcuts.None;
        // Only large sprites have their corners examined; the others are drawn without shortcuts.
        if (sprite.IsLarge)
        {
            Span<Vertex> corners = stackalloc Vertex[4];
            for (var i = 0; i < 4; i++) corners[i] = new Vertex(origin + right * vertices[i].X + up * vertices[i].Y, tint, uvs[i]);
            allowed = ShortcutFinder.Find(corners, texture.Page, list.View);
        }
        list.Take(texture, material, null, mode, vertices.Length, triangles.Length, out var written, out var indices, out var first, allowed);
        for (var i = 0; i < written.Length; i++)
        {
            var place = vertices[i];
            written[i] = new Vertex(origin + right * place.X + up * place.Y, tint, uvs[i]);
        }
        // Triangles count from the sprite's own vertex 0; with first at 100, index 2 becomes 102.
        for (var i = 0; i < indices.Length; i++) indices[i] = triangles[i] + first;
    }
}
