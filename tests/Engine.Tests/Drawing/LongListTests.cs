using System.Linq;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Drawing;

/// <summary>Rows out of sight are passed over: whatever brings them, or a part of them, back into sight must show at once.</summary>
public class LongListTests : DrawingTest
{
    const float Pitch = 20;
    static readonly Color32 red = new(255, 0, 0), green = new(0, 255, 0);

    readonly UiRect content;
    readonly Image[] rows;

    public LongListTests()
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        canvas.Object.Add<CanvasScaler>().ReferenceSize = new Vector2(200, 100);
        var window = new SceneObject("Window", canvas.Object).Add<RectMask>();
        window.Rect.SizeDelta = new Vector2(200, 60);
        content = new SceneObject("Content", window.Object).Rect;
        rows = [.. Enumerable.Range(0, 40).Select(MakeRow)];
        AssertRows(green, red, Color32.Black);
    }

    Image MakeRow(int number)
    {
        var row = new SceneObject($"Row {number}", content.Object).Rect;
        (row.AnchoredPosition, row.SizeDelta) = (new Vector2(0, 20 - number * Pitch), new Vector2(180, Pitch));
        var image = new SceneObject("Image", row.Object).Add<Image>();
        (image.Plain, image.Color) = (true, number % 2 == 0 ? green : red);
        image.Rect.Stretch();
        return image;
    }

    /// <summary>The colours in the middle of the first row, in the middle of the second one, and below the window.</summary>
    void AssertRows(Color32 first, Color32 second, Color32 below)
    {
        var picture = Shoot("long list");
        AssertColor(picture, 100, 70, first);
        AssertColor(picture, 100, 50, second);
        AssertColor(picture, 100, 10, below);
    }

    [Fact]
    public void WhatComesIntoSightShows()
    {
        content.AnchoredPosition = new Vector2(0, 21 * Pitch);
        AssertRows(red, green, Color32.Black);
        content.AnchoredPosition = Vector2.Zero;
        AssertRows(green, red, Color32.Black);

        // A part leaves its hidden row.
        rows[30].Rect.AnchoredPosition = new Vector2(0, 29 * Pitch);
        AssertRows(green, green, Color32.Black);
        rows[30].Rect.AnchoredPosition = Vector2.Zero;
        AssertRows(green, red, Color32.Black);

        // A hidden row grows, and its stretched picture with it.
        var tall = rows[10].Rect.Object.Parent!.Rect;
        tall.SizeDelta = new Vector2(180, 19 * Pitch);
        AssertRows(green, green, Color32.Black);
        tall.SizeDelta = new Vector2(180, Pitch);

        // What changes while hidden is new when it appears.
        AssertRows(green, red, Color32.Black);
        rows[21].Color = Color.White;
        content.AnchoredPosition = new Vector2(0, 20 * Pitch);
        AssertRows(green, Color32.White, Color32.Black);
        rows[20].Rect.Object.Parent!.Active = false;
        AssertRows(Color32.Black, Color32.White, Color32.Black);
    }
}
