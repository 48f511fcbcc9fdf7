using System;
using System.Collections;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The line that runs from a button to its place: first along the button's height, then straight on.</summary>
public sealed class MapLine : Component, IUiComponent
{
    const float HalfWidth = 3;
    const float Duration = 0.1f;

    [Layout] UIMeshPolygon lineMesh = null!;
    [Layout] UiRect meshAnchor = null!;

    Routine? growing;

    public void Hide()
    {
        growing?.Stop();
        growing = null;
        lineMesh.Object.Active = meshAnchor.Object.Active = false;
    }

    /// <summary>Between two points of the picture.</summary>
    public void Show(Vector3 button, Vector3 place, Action onArrived)
    {
        Hide();
        if (ToLocal(button) is { } start && ToLocal(place) is { } end) growing = StartRoutine(CoGrow(start, end, onArrived));
    }

    Vector2? ToLocal(Vector3 pixel) => lineMesh.Rect.ScreenToLocal(new Vector2(pixel.X, pixel.Y), Camera.Main, out var point) ? point : null;

    IEnumerator CoGrow(Vector2 start, Vector2 end, Action onArrived)
    {
        meshAnchor.AnchoredPosition = end;
        lineMesh.Object.Active = true;
        for (var passed = 0f; passed < Duration; passed += Time.Delta)
        {
            Draw(start, end, passed / Duration);
            yield return null;
        }
        Draw(start, end, 1);
        meshAnchor.Object.Active = true;
        onArrived();
    }

    void Draw(Vector2 start, Vector2 end, float rate)
    {
        var corner = start with { X = end.X };
        var (across, down) = (Vector2.Distance(start, corner), Vector2.Distance(corner, end));
        var run = rate * (across + down);
        var tip = Vector2.Lerp(start, corner, across > 0 ? MathF.Min(1, run / across) : 1);
        var side = new Vector2(0, HalfWidth);
        if (run <= across || down < 2 * HalfWidth)
        {
            lineMesh.vertices = [start + side, tip + side, tip - side, start - side];
            return;
        }
        var foot = Vector2.Lerp(corner, end, (run - across) / down);
        // The outer side of the bend is the one away from where the line goes on.
        var turn = MathF.Sign(end.Y - corner.Y) * HalfWidth;
        var edge = new Vector2(HalfWidth, 0);
        lineMesh.vertices =
        [
            start + new Vector2(0, turn), corner + edge + new Vector2(0, turn), foot + edge,
            foot - edge, corner - edge - new Vector2(0, turn), start - new Vector2(0, turn),
        ];
    }
}
