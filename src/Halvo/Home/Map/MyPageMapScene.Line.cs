using System;
using System.Collections;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The line that runs from a button to its place.</summary>
public sealed partial class MyPageMapScene
{
    const float LineHalfWidth = 3;
    const float LineDuration = 0.1f;

    Routine? displayLine;

    void HideLine()
    {
        displayLine?.Stop();
        displayLine = null;
        lineMesh.Object.Active = meshAnchor.Object.Active = false;
    }

    void DisplayLine(MapButton button)
    {
        HideLine();
        if (GetAreaSetting(button.area) is { } icon) displayLine = StartRoutine(CoDisplayLine(button, icon));
    }

    /// <summary>First along the button's height, then straight to the place.</summary>
    IEnumerator CoDisplayLine(MapButton button, MapIconSetting icon)
    {
        var plane = lineMesh.Rect;
        var camera = Camera.Main!;
        var pixel = mapCamera.WorldToScreen(icon.root.Placement.Position);
        if (!plane.ScreenToLocal(new Vector2(pixel.X, pixel.Y), camera, out var end)) yield break;
        var from = camera.WorldToScreen(button.center.Placement.Position);
        plane.ScreenToLocal(new Vector2(from.X, from.Y), camera, out var start);
        var corner = start with { X = end.X };
        meshAnchor.AnchoredPosition = end;
        lineMesh.Object.Active = true;
        for (var passed = 0f; passed < LineDuration; passed += Time.Delta)
        {
            Draw(start, corner, end, passed / LineDuration);
            yield return null;
        }
        Draw(start, corner, end, 1);
        meshAnchor.Object.Active = true;
        icon.SetIndicator(true, true);
    }

    void Draw(Vector2 start, Vector2 corner, Vector2 end, float rate)
    {
        var (across, down) = (Vector2.Distance(start, corner), Vector2.Distance(corner, end));
        var run = rate * (across + down);
        var tip = Vector2.Lerp(start, corner, across > 0 ? MathF.Min(1, run / across) : 1);
        var side = new Vector2(0, LineHalfWidth);
        if (run <= across || down < 2 * LineHalfWidth)
        {
            lineMesh.vertices = [start + side, tip + side, tip - side, start - side];
            return;
        }
        var foot = Vector2.Lerp(corner, end, (run - across) / down);
        // The outer side of the bend is the one away from where the line goes on.
        var turn = MathF.Sign(end.Y - corner.Y) * LineHalfWidth;
        var edge = new Vector2(LineHalfWidth, 0);
        lineMesh.vertices =
        [
            start + new Vector2(0, turn), corner + edge + new Vector2(0, turn), foot + edge,
            foot - edge, corner - edge - new Vector2(0, turn), start - new Vector2(0, turn),
        ];
    }
}
