/*
 * Turns flat shapes given in screen units into triangles at depth zero of the world. The
 * constructor fixes the size of the reference screen, InitializeTransform derives scale and
 * offsets from it and the camera, and ToWorld applies them to each point at the moment it is
 * added. The shape methods keep one order: Fits, so that a refused shape leaves no trace;
 * SetTexture, which notes where a new run of indices starts; then the indices, which count from
 * the next vertex; then the vertices. They return false when there is no room.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// Draws in units of a screen that is 640 high, or 1136 wide if that makes it higher; the origin is the upper left corner, y grows downwards.
/// Its camera looks straight at the middle of the interface.
/// </summary>
public sealed partial class DebugPrimitiveRenderer2D : DebugPrimitiveRenderer
{
    const int ReferenceHeight = 640, ReferenceWidth = 1136;
    const float WideAspect = 1.7777778f;

    float _scale, _offsetX, _offsetY;

    public DebugPrimitiveRenderer2D(Shader textShader, Shader texturedShader, Font font, Camera camera, int capacity) : base(textShader, texturedShader, font, camera, capacity)
    {
        // At 1920 x 1080 the screen is 640 high and about 1137.8 wide; at 1024 x 768 it is 1136
        // wide and 852 high.
        if (camera.Aspect >= WideAspect) SetReferenceScreenHeight(ReferenceHeight);
        else SetReferenceScreenWidth(ReferenceWidth);
    }

    /// <summary>
    /// Setting this or the height directly leaves the transform as it is until the end of the
    /// frame; the two methods below renew it at once.
    /// </summary>
    public float referenceScreenWidth { get; set; }

    public float referenceScreenHeight { get; set; }

    public void SetReferenceScreenHeight(int rHeight)
    {
        (referenceScreenWidth, referenceScreenHeight) = ((float)Screen.Width * rHeight / Screen.Height, rHeight);
        InitializeTransform();
    }

    public void SetReferenceScreenWidth(int rWidth)
    {
        (referenceScreenWidth, referenceScreenHeight) = (rWidth, (float)rWidth * Screen.Height / Screen.Width);
        InitializeTransform();
    }

    /// <summary>From the screen's units to the world's, in place.</summary>
    public void ToCoord(ref float x, ref float y) => (x, y) = (_offsetX + _scale * x, _offsetY - _scale * y);

    public bool AddRectangle(float leftX, float topY, float width, float height) => AddBox(leftX, topY, leftX + width, topY + height);

    /// <summary>Lies inside the rectangle.</summary>
    public bool AddRectangleFrame(float leftX, float topY, float width, float height, float lineWidth)
    {
        if (!Fits(8, 24)) return false;
        SetTexture(fontTexture);
        AddFrameIndices();
        AddCorners(leftX, topY, leftX + width, topY + height);
        // The inner corners follow in the same order as the outer ones, as AddFrameIndices
        // expects. A frame from 10 to 110 with a line of 2 has its inner edge from 12 to 108.
        AddCorners(leftX + lineWidth, topY + lineWidth, leftX + width - lineWidth, topY + height - lineWidth);
        return true;
    }

    /// <summary>
    /// The line lies evenly about y: at 100 with a width of 4 it covers 98 to 102.
    /// </summary>
    public bool AddHorizontalLine(float leftX, float y, float length, float lineWidth) => AddBox(leftX, y - lineWidth / 2, leftX + length, y + lineWidth / 2);

    public bool AddVerticalLine(float x, float topY, float length, float lineWidth) => AddBox(x - lineWidth / 2, topY, x + lineWidth / 2, topY + length);

    public bool AddLine(float x0, float y0, float x1, float y1, float lineWidth)
    {
        if (!Fits(4, 6)) return false;
        SetTexture(fontTexture);
        AddTriangleIndices(0, 2, 3);
        AddTriangleIndices(3, 1, 0);
        var (from, to) = (new Vector2(x0, y0), new Vector2(x1, y1));
        // Without length the side is zero and the four points coincide; the line then shows
        // nothing but still takes its room.
        var side = Side(to - from, lineWidth);
        AddPoint(from + side);
        AddPoint(from - side);
        AddPoint(to + side);
        AddPoint(to - side);
        return true;
    }

    public bool AddTriangle(float x0, float y0, float x1, float y1, float x2, float y2)
    {
        if (!Fits(3, 3)) return false;
        SetTexture(fontTexture);
        AddTriangleIndices(0, 1, 2);
        AddPoint(new Vector2(x0, y0));
        AddPoint(new Vector2(x1, y1));
        AddPoint(new Vector2(x2, y2));
        return true;
    }

    public bool AddTriangleFrame(float x0, float y0, float x1, float y1, float x2, float y2, float lineWidth)
    {
        if (!Fits(6, 18)) return false;
        SetTexture(fontTexture);
        for (var i = 0; i < 3; i++)
        {
            // Points 0 to 2 are the outer corners and 3 to 5 the inner ones, so each side becomes
            // a quad between i, next and their partners three further on.
            var next = (i + 1) % 3;
            AddTriangleIndices(i, next, next + 3);
            AddTriangleIndices(next + 3, i + 3, i);
        }
        ReadOnlySpan<Vector2> points = [new(x0, y0), new(x1, y1), new(x2, y2)];
        var center = (points[0] + points[1] + points[2]) / 3;
        foreach (var point in points) AddPoint(point);
        // The width is measured from the corner towards the centre, not across the side: in an
        // equilateral triangle a lineWidth of 4 gives a band 2 wide.
        foreach (var point in points) AddPoint(point + Vector2.Normalize(center - point) * lineWidth);
        return true;
    }

    /// <summary>A band of even width.</summary>
    public bool AddQuadraticBezier(float startX, float startY, float endX, float endY, float controlPointX, float controlPointY, float width, int division)
    {
        // The band has a pair of points at both ends of each piece: a division of 4 needs 10
        // vertices and 24 indices.
        if (division < 1 || !Fits(2 * division + 2, 6 * division)) return false;
        SetTexture(fontTexture);
        for (var j = 0; j < division; j++) AddQuadIndices(2 * j, 2 * j + 1, 2 * j + 3, 2 * j + 2);
        var (start, end, control) = (new Vector2(startX, startY), new Vector2(endX, endY), new Vector2(controlPointX, controlPointY));
        var bend = start - 2 * control + end;
        for (var j = 0; j <= division; j++)
        {
            var t = (float)j / division;
            // From (0, 0) to (100, 0) with the control point (50, 100), t = 0.5 gives the point
            // (50, 50).
            var point = start + t * (2 * (control - start) + t * bend);
            // The curve's derivative gives its direction. In that example it is (100, 0), so a
            // width of 4 puts the pair at y 48 and 52.
            var side = Side(2 * (control - start) + 2 * t * bend, width);
            AddPoint(point - side);
            AddPoint(point + side);
        }
        return true;
    }

    public bool AddCircle(float centerX, float centerY, float radius, int divisionPer45Degree)
    {
        // A division of 2 gives 16 rim points; with the centre that is 17 vertices and 48 indices.
        var rim = 8 * divisionPer45Degree;
        if (rim < 1 || !Fits(rim + 1, 3 * rim)) return false;
        SetTexture(fontTexture);
        // The centre is added last and so has the number rim; the remainder joins the last rim
        // point to the first.
        for (var i = 0; i < rim; i++) AddTriangleIndices(rim, i, (i + 1) % rim);
        for (var i = 0; i < rim; i++)
        {
            // Starts at the top and runs clockwise on the screen.
            var (sine, cosine) = MathF.SinCos(MathF.Tau / rim * i);
            AddPoint(new Vector2(centerX + radius * sine, centerY - radius * cosine));
        }
        AddPoint(new Vector2(centerX, centerY));
        return true;
    }

    /// <summary>Fills the box with the sprite's rectangle, wherever its pivot lies.</summary>
    public bool AddSprite(float leftX, float topY, float width, float height, Sprite sprite)
    {
        if (!Fits(sprite.Vertices.Length, sprite.Triangles.Length)) return false;
        SetTexture(sprite.Texture);
        AddIndices(sprite.Triangles);
        for (var i = 0; i < sprite.Vertices.Length; i++)
        {
            // The vertex in pixels from the rectangle's lower left corner, as a share of its size.
            // With a size of 100 x 50, the pivot (50, 25) and 100 pixels per unit, the vertex
            // (0.5, 0.25) gives (1, 1), the upper right corner.
            var share = (sprite.Pivot + sprite.Vertices[i] * sprite.PixelsPerUnit) / sprite.Rect.Size;
            AddVertex(ToWorld(new Vector2(leftX + share.X * width, topY + (1 - share.Y) * height)), sprite.Uvs[i]);
        }
        return true;
    }

    public bool AddTexturedRectangle(float leftX, float topY, float width, float height, Texture texture)
    {
        if (!Fits(4, 6)) return false;
        SetTexture(texture);
        AddQuadIndices(0, 1, 2, 3);
        // Texture coordinates grow upwards while y grows downwards, so the upper edge takes 1.
        AddVertex(ToWorld(new Vector2(leftX, topY)), new Vector2(0, 1));
        AddVertex(ToWorld(new Vector2(leftX + width, topY)), new Vector2(1, 1));
        AddVertex(ToWorld(new Vector2(leftX + width, topY + height)), new Vector2(1, 0));
        AddVertex(ToWorld(new Vector2(leftX, topY + height)), new Vector2(0, 0));
        return true;
    }

    /// <summary>
    /// Points of this frame are already converted, so a changed camera height shows only in what is
    /// added afterwards.
    /// </summary>
    protected override void OnLateUpdate() => InitializeTransform();

    void InitializeTransform()
    {
        // With a HalfHeight of 5 and a screen of 1136 x 640 the scale is 0.015625: (0, 0) becomes
        // (-8.875, 5) and the middle (568, 320) becomes (0, 0).
        _scale = 2 * camera.HalfHeight / referenceScreenHeight;
        (_offsetX, _offsetY) = (-_scale * referenceScreenWidth / 2, camera.HalfHeight);
    }

    Vector3 ToWorld(Vector2 point) => new(_offsetX + _scale * point.X, _offsetY - _scale * point.Y, 0);

    /// <summary>Half a line's width, across its direction.</summary>
    static Vector2 Side(Vector2 way, float width) => way == Vector2.Zero ? Vector2.Zero : new Vector2(-way.Y, way.X) * (width / 2 / way.Length());

    bool AddBox(float left, float top, float right, float bottom)
    {
        if (!Fits(4, 6)) return false;
        SetTexture(fontTexture);
        AddQuadIndices(0, 1, 2, 3);
        AddCorners(left, top, right, bottom);
        return true;
    }

    /// <summary>
    /// Goes round from the upper left corner; the quad and frame indices rely on this order.
    /// </summary>
    void AddCorners(float left, float top, float right, float bottom)
    {
        AddPoint(new Vector2(left, top));
        AddPoint(new Vector2(right, top));
        AddPoint(new Vector2(right, bottom));
        AddPoint(new Vector2(left, bottom));
    }

    void AddPoint(Vector2 point) => AddPoint(ToWorld(point));
}
