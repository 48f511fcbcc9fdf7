using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Fills a sprite like a pie: from the middle of one edge round to a moving point. It changes the outline of a sprite of its own.</summary>
public sealed class PacmanLikeSpriteMesh : Component, IDisposable
{
    static readonly float[] cornerRatios = [0.125f, 0.375f, 0.625f, 0.875f];

    /// <summary>The middle, the start, the four corners in the order of filling, the moving point; in pixels of the sprite.</summary>
    readonly Vector2[] _vertices = new Vector2[7];

    ushort[] _triangles = new ushort[6];
    float filled;
    Origin start = Origin.Right;
    bool isClockwise = true;

    /// <summary>The middle of which edge the fill starts from.</summary>
    public enum Origin
    {
        Right = 0,
        Bottom = 1,
        Left = 2,
        Top = 3,
    }

    public Sprite? sprite { get; set; }

    public bool IsDisposed => sprite == null;

    /// <summary>0 to 1.</summary>
    public float ratio
    {
        get => filled;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value == filled) return;
            filled = value;
            CalculateMesh();
        }
    }

    [Layout]
    public Origin origin
    {
        get => start;
        set
        {
            start = value;
            InitCorners();
            CalculateMesh();
        }
    }

    public bool clockwise
    {
        get => isClockwise;
        set
        {
            if (value == isClockwise) return;
            isClockwise = value;
            InitCorners();
            CalculateMesh();
        }
    }

    /// <summary>Makes a sprite whose outline may be changed; the caller shows it.</summary>
    public Sprite ChangeSprite(Sprite source)
    {
        sprite = new Sprite(source.Texture, source.TextureRect, name: source.Name);
        _vertices[0] = source.TextureRect.Size / 2;
        _vertices[6] = Vector2.Zero;
        InitCorners();
        CalculateMesh();
        return sprite;
    }

    public void Dispose() => sprite = null;

    void InitCorners()
    {
        _vertices[1] = GetVertex(0);
        for (var i = 0; i < 4; i++) _vertices[2 + i] = GetVertex(cornerRatios[i]);
    }

    /// <summary>The place on the edge where a ray from the middle leaves the sprite, turned by that part of a full turn.</summary>
    Vector2 GetVertex(float part)
    {
        if (sprite == null) return default;
        var size = sprite.TextureRect.Size;
        var around = (isClockwise ? part : 1 - part) + (int)start * 0.25f;
        if (around > 1) around -= 1;
        switch (around)
        {
            case 0.125f: return new Vector2(size.X, 0);
            case 0.375f: return Vector2.Zero;
            case 0.625f: return new Vector2(0, size.Y);
            case 0.875f: return size;
        }
        // Measured on a square, where the corners lie at eighths of a turn, and stretched to the sprite.
        var (sin, cos) = MathF.SinCos(-around * MathF.Tau);
        var way = new Vector2(cos, sin) / MathF.Max(MathF.Abs(cos), MathF.Abs(sin));
        return (way + Vector2.One) / 2 * size;
    }

    void CalculateMesh()
    {
        if (sprite == null) return;
        switch (filled)
        {
            case 0:
                Take(0, 0, 0);
                break;
            case 1:
                Take(2, 3, 4, 4, 5, 2);
                break;
            default:
                _vertices[6] = GetVertex(filled);
                Take(filled switch
                {
                    <= 0.125f => [0, 1, 6],
                    <= 0.375f => [0, 1, 2, 0, 2, 6],
                    <= 0.625f => [0, 1, 2, 0, 2, 3, 0, 3, 6],
                    <= 0.875f => [0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 6],
                    // The middle lies on the line between two corners: one triangle does for two.
                    _ => [0, 1, 2, 0, 2, 3, 5, 3, 4, 0, 5, 6],
                });
                break;
        }
        sprite.SetGeometry(_vertices, _triangles);
    }

    void Take(params ReadOnlySpan<ushort> triangles)
    {
        if (_triangles.Length != triangles.Length) _triangles = new ushort[triangles.Length];
        triangles.CopyTo(_triangles);
    }
}
