/*
 * Builds marks from points that are already in world units, so nothing is converted before they
 * reach the base class. Flat shapes come down to a corner and two edge vectors; billboards and
 * billboard texts get theirs from the camera's axes at the moment of the call, so they have to be
 * added anew in each frame to keep facing it. As in the base class's other uses, room is tested
 * first, then the texture is set, then indices go before vertices. Shapes made of several parts
 * test the room for all of them at the start.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Draws marks into the world, in its units. Billboards, curves and their texts face the camera.</summary>
public sealed class DebugPrimitiveRenderer3D(Shader textShader, Shader texturedShader, Font font, Camera camera, int capacity)
    : DebugPrimitiveRenderer(textShader, texturedShader, font, camera, capacity)
{
    const int FrameVertices = 8, FrameIndices = 24, Faces = 6;
    /// <summary>
    /// Multiples of the curve's width.
    /// </summary>
    const float ArrowHeadWidth = 4, ArrowHeadLength = 8;

    Vector3 Forward => camera.Placement.Forward;

    (Vector3 Right, Vector3 Up) Billboard
    {
        get
        {
            // With the camera's up (0, 1, 0) and forward (0, 0, 1), right is (1, 0, 0) and the
            // second product gives (0, 1, 0) again.
            var right = Scaled(Vector3.Cross(camera.Placement.Up, Forward), 1);
            return (right, Vector3.Cross(Forward, right));
        }
    }

    public bool AddTriangle(Vector3 p0, Vector3 p1, Vector3 p2)
    {
        if (!Fits(3, 3)) return false;
        SetTexture(fontTexture);
        AddTriangleIndices(0, 1, 2);
        AddPoint(p0);
        AddPoint(p1);
        AddPoint(p2);
        return true;
    }

    /// <param name="p">A corner.</param>
    /// <param name="v0">The edges that begin there.</param>
    public bool AddParallelogram(Vector3 p, Vector3 v0, Vector3 v1)
    {
        if (!Fits(4, 6)) return false;
        SetTexture(fontTexture);
        AddQuadIndices(0, 1, 2, 3);
        AddCorners(p, v0, v1);
        return true;
    }

    /// <summary>Lies inside the parallelogram.</summary>
    public bool AddParallelogramFrame(Vector3 p, Vector3 v0, Vector3 v1, float lineWidth)
    {
        if (!Fits(FrameVertices, FrameIndices)) return false;
        SetTexture(fontTexture);
        AddFrameIndices();
        // Measured along the edges: with edges of 10 and 6 and a line of 1, the inner corner lies
        // 1 along both and the inner edges are 8 and 4. If the edges are not at right angles, the
        // band is thinner than lineWidth.
        var (d0, d1) = (Scaled(v0, lineWidth), Scaled(v1, lineWidth));
        AddCorners(p, v0, v1);
        AddCorners(p + d0 + d1, v0 - 2 * d0, v1 - 2 * d1);
        return true;
    }

    public bool AddBillboard(Vector3 center, float width, float height)
    {
        var (right, up) = Billboard;
        // Half of both edges back from the centre is the lower left corner, where the
        // parallelogram begins.
        return AddParallelogram(center - (right * width + up * height) / 2, right * width, up * height);
    }

    public bool AddBillbordFrame(Vector3 center, float width, float height, float lineWidth)
    {
        var (right, up) = Billboard;
        return AddParallelogramFrame(center - (right * width + up * height) / 2, right * width, up * height, lineWidth);
    }

    /// <summary>The edges of a box.</summary>
    public bool AddParallelepipedFrame(Vector3 p, Vector3 v0, Vector3 v1, Vector3 v2, float lineWidth)
    {
        // Room for all six faces, 48 vertices and 144 indices, is tested here, so the single faces
        // cannot fail and their results need no look.
        if (!Fits(Faces * FrameVertices, Faces * FrameIndices)) return false;
        AddCorner(p, v0, v1, v2, lineWidth);
        // The opposite corner with its edges reversed gives the other three faces, so each face is
        // drawn once.
        AddCorner(p + v0 + v1 + v2, -v0, -v1, -v2, lineWidth);
        return true;
    }

    /// <param name="start">The curve's first point.</param>
    /// <param name="end">Its last one, and the tip of the arrow.</param>
    /// <param name="controlPoint">Draws the curve towards itself.</param>
    /// <param name="division">Of how many straight pieces it is made.</param>
    public bool AddQuadraticBezier(Vector3 start, Vector3 end, Vector3 controlPoint, float width, bool arrowHead, int division)
    {
        // The arrow head's triangle is counted in: a division of 4 needs 13 vertices and 27
        // indices with it, 10 and 24 without.
        if (division < 1 || !Fits(2 * division + (arrowHead ? 5 : 2), 6 * division + (arrowHead ? 3 : 0))) return false;
        SetTexture(fontTexture);
        for (var j = 0; j < division; j++) AddQuadIndices(2 * j, 2 * j + 1, 2 * j + 3, 2 * j + 2);
        MathUtil.MakeQuadBezier(start, end, controlPoint, out var a2, out var a1, out var a0);
        for (var j = 0; j <= division; j++)
        {
            var t = (float)j / division;
            var point = MathUtil.EvaluateQuad(a2, a1, a0, t);
            // The curve's derivative, 2 * a2 * t + a1, crossed with the view gives a side that
            // faces the camera. With an arrow head the last pair has no width, so that the band
            // narrows into the tip instead of ending broad beside it.
            var side = arrowHead && j == division ? Vector3.Zero : Scaled(Vector3.Cross(Forward, a2 * (2 * t) + a1), width / 2);
            AddPoint(point + side);
            AddPoint(point - side);
        }
        // The derivative at t = 1 is the arrow's direction. The head must follow the curve's
        // vertices, because its indices count from the next free one.
        return !arrowHead || AddArrowHead(end, 2 * a2 + a1, width);
    }

    /// <summary>One line from its upper left corner on.</summary>
    public bool AddText(Vector3 topLeft, Vector3 rightVector, Vector3 downVector, float fontSize, string text)
    {
        // Only the directions of the two vectors matter; fontSize alone sets the size. The pen
        // goes down by the ascent because AddLine writes on the baseline.
        var down = Scaled(downVector, 1);
        return AddLine(topLeft + down * font.Ascent(fontSize), Scaled(rightVector, 1), -down, fontSize, text);
    }

    /// <summary>Stands on the lower edge of the billboard and is as large as fits into it.</summary>
    public bool AddBillboardText(Vector3 center, float width, float height, string text)
    {
        var (right, up) = Billboard;
        // Reckons one font size of width for each letter: five letters in 10 x 4 get min(10 / 5,
        // 4) = 2. An empty text counts as one letter, which avoids dividing by zero.
        return AddLine(center - (right * width + up * height) / 2, right, up, MathF.Min(width / Math.Max(text.Length, 1), height), text);
    }

    /// <summary>
    /// Gives way the wanted length; a zero vector stays zero, since it has no direction to keep.
    /// </summary>
    static Vector3 Scaled(Vector3 way, float length) => way == Vector3.Zero ? way : way * (length / way.Length());

    bool AddLine(Vector3 pen, Vector3 right, Vector3 up, float fontSize, string text)
    {
        // Counts a quad for each character, even one without a glyph, so a text is drawn whole or
        // refused.
        if (!Fits(4 * text.Length, 6 * text.Length)) return false;
        SetTexture(fontTexture);
        foreach (var letter in text)
        {
            if (font.Glyph(letter, fontSize) is not { } glyph) continue;
            var (box, from, to) = (glyph.Box, pen + right * glyph.Box.X, pen + right * glyph.Box.Right);
            AddGlyph(glyph.Uv, from + up * box.Top, to + up * box.Top, to + up * box.Y, from + up * box.Y);
            pen += right * glyph.Advance;
        }
        return true;
    }

    bool AddArrowHead(Vector3 end, Vector3 direction, float width)
    {
        // The base reaches this far to both sides: a width of 0.5 gives 2 each way, and the base
        // lies 4 behind the tip.
        var side = Scaled(Vector3.Cross(Forward, direction), ArrowHeadWidth * width);
        var back = end - Scaled(direction, ArrowHeadLength * width);
        return AddTriangle(end, back + side, back - side);
    }

    /// <summary>The three faces that meet there.</summary>
    void AddCorner(Vector3 p, Vector3 v0, Vector3 v1, Vector3 v2, float lineWidth)
    {
        AddParallelogramFrame(p, v0, v1, lineWidth);
        AddParallelogramFrame(p, v0, v2, lineWidth);
        AddParallelogramFrame(p, v1, v2, lineWidth);
    }

    /// <summary>
    /// Goes round the parallelogram, so that the quad indices split it along a diagonal and the
    /// frame indices join matching corners.
    /// </summary>
    void AddCorners(Vector3 p, Vector3 v0, Vector3 v1)
    {
        AddPoint(p);
        AddPoint(p + v0);
        AddPoint(p + v0 + v1);
        AddPoint(p + v1);
    }
}
