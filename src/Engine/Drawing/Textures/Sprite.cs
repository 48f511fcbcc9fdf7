using System;
using System.Numerics;

namespace Engine;

/// <summary>A part of a texture with its size in the world, pivot and the edges that keep their size when stretched.</summary>
public sealed class Sprite : EngineObject
{
    const int Large = 200;

    static readonly ushort[] quad = [0, 1, 2, 2, 3, 0];

    public Sprite(Texture texture, Area? rect = null, Vector2? pivot = null, float pixelsPerUnit = 100, Border border = default, string? name = null)
    {
        Texture = texture;
        Name = name ?? texture.Name;
        Rect = rect ?? new Area(0, 0, texture.Width, texture.Height);
        Pivot = pivot ?? Rect.Size / 2;
        PixelsPerUnit = pixelsPerUnit;
        Border = border;
        SetGeometry([Vector2.Zero, new(0, Rect.Height), Rect.Size, new(Rect.Width, 0)], quad);
    }

    /// <summary>May be gone; then nothing is drawn.</summary>
    public Texture Texture { get; }

    /// <summary>The part of the texture, in pixels from its lower left corner.</summary>
    public Area Rect { get; }

    /// <summary>The same as <see cref="Rect"/>: pages are shared behind the texture, never seen here.</summary>
    public Area TextureRect => Rect;

    /// <summary>Whether the picture shares its texture with others.</summary>
    public bool Packed => Rect.Width != Texture.Width || Rect.Height != Texture.Height;

    /// <summary>In pixels from the lower left corner of <see cref="Rect"/>.</summary>
    public Vector2 Pivot { get; }

    public float PixelsPerUnit { get; }

    public Border Border { get; }

    public Vector2 Size => Rect.Size;

    /// <summary>Coordinates of <see cref="Rect"/> in the texture, 0 to 1.</summary>
    public Area Uv => new(Rect.X / Texture.Width, Rect.Y / Texture.Height, Rect.Width / Texture.Width, Rect.Height / Texture.Height);

    /// <summary>The outline in world units about the pivot.</summary>
    public Vector2[] Vertices { get; private set; } = [];

    public Vector2[] Uvs { get; private set; } = [];

    public ushort[] Triangles { get; private set; } = [];

    /// <summary>Grows when the geometry is replaced.</summary>
    internal int Version { get; private set; }

    /// <summary>What the outline covers, in world units about the pivot.</summary>
    public Area Area { get; private set; }

    /// <summary>Worth a closer look at how it can be drawn with less work.</summary>
    internal bool IsLarge { get; private set; }

    internal Vector2[] PageUvs { get; private set; } = [];

    /// <summary>Distance of the farthest point from the pivot.</summary>
    internal float Reach { get; private set; }

    /// <summary>Replaces the outline; points in pixels of the sprite from its lower left corner.</summary>
    public void SetGeometry(ReadOnlySpan<Vector2> points, ReadOnlySpan<ushort> triangles)
    {
        foreach (var index in triangles)
            if (index >= points.Length) throw new ArgumentOutOfRangeException(nameof(triangles), $"Triangle point {index} of sprite \"{Name}\" does not exist.");
        var vertices = new Vector2[points.Length];
        var uvs = new Vector2[points.Length];
        var textureSize = new Vector2(Texture.Width, Texture.Height);
        for (var i = 0; i < points.Length; i++)
        {
            vertices[i] = (points[i] - Pivot) / PixelsPerUnit;
            uvs[i] = (points[i] + Rect.Min) / textureSize;
        }
        (Vertices, Uvs, Triangles) = (vertices, uvs, triangles.ToArray());
        Version++;
        PageUvs = Array.ConvertAll(uvs, uv => uv * Texture.UvScale + Texture.UvOffset);
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        Reach = 0;
        foreach (var vertex in vertices)
        {
            (min, max) = (Vector2.Min(min, vertex), Vector2.Max(max, vertex));
            Reach = MathF.Max(Reach, vertex.Length());
        }
        IsLarge = vertices.Length == 4 && Rect.Width * Rect.Height >= Large * Large;
        Area = vertices.Length == 0 ? default : Area.Between(min, max);
    }
}
