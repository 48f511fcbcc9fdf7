using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A balloon beside a thumbnail, as a whole on the screen. Its arrow points at the middle of the thumbnail, wherever the balloon has room.</summary>
public sealed class PassiveEffectThumbnailDetail : Component, IUiComponent
{
    const int _detailSpikeSize = 37;

    /// <summary>How far an arrow stays from a corner.</summary>
    const int CornerRoom = 30;

    /// <summary>What stays free at the edge of the screen.</summary>
    const int ScreenMargin = 8;

    const double HideDelay = 4 * Const.spf;

    static readonly Vector2 _balloonSizeOffset = new(63, 54);

    [Layout] UiRect root = null!;
    [Layout] Arrow[] arrows = [];
    [Layout] Text text = null!;
    [Layout] ShowHideTween showHideTween = null!;
    [Layout] UiRect showHideRect = null!;

    /// <summary>The edge of the balloon with the arrow, and the place on it.</summary>
    public enum ArrowPivot
    {
        TopLeft = 0,
        TopCenter = 1,
        TopRight = 2,
        BottomLeft = 3,
        BottomCenter = 4,
        BottomRight = 5,
        LeftTop = 6,
        LeftCenter = 7,
        LeftBottom = 8,
        RightTop = 9,
        RightCenter = 10,
        RightBottom = 11,
    }

    public Sequence Show() => showHideTween.Show();

    public Sequence Hide() => new Sequence().Wait(HideDelay).Append(showHideTween.Hide());

    public void Setup(UiRect? plate, string text, int textWidth, ArrowPivot arrowPivot, Vector2 arrowOffset)
    {
        this.text.Rect.Width = textWidth;
        this.text.Value = text;
        Layout.Now(this.text.Rect);
        var size = this.text.Rect.Size + _balloonSizeOffset;
        size.Y = MathF.Max(size.Y, arrowOffset.Y + 2 * CornerRoom);

        var distance = (size + (plate?.Size ?? Vector2.Zero)) / 2 + new Vector2(_detailSpikeSize);
        var edge = GetEdge(arrowPivot);
        if (IsOutside(-edge) && !IsOutside(edge))
        {
            // The other side of the thumbnail has room.
            arrowPivot = (ArrowPivot)(((int)arrowPivot / 3 ^ 1) * 3 + (int)arrowPivot % 3);
            edge = -edge;
        }

        // Along the edge with the arrow: -1, 0 or 1.
        var place = (int)arrowPivot % 3 - 1;
        var along = edge.X == 0 ? new Vector2(place, 0) : new Vector2(0, -place);
        var reach = along * (size / 2 - new Vector2(CornerRoom) - arrowOffset);
        reach -= GetWayIntoScreen(-reach, size) * (Vector2.One - Vector2.Abs(edge));
        root.AnchoredPosition = -edge * distance - reach;
        root.Size = size;
        showHideRect.Pivot = (Vector2.One + edge + along) / 2;

        UiRect? arrow = null;
        foreach (var candidate in arrows)
        {
            candidate.root!.Object.Active = Array.IndexOf(candidate.pivot, arrowPivot) >= 0;
            if (candidate.root.Object.Active) arrow = candidate.root;
        }
        if (arrow == null) return;
        if (edge.X == 0) arrow.X = reach.X;
        else arrow.Y = reach.Y;

        bool IsOutside(Vector2 side) => Vector2.Dot(GetWayIntoScreen(side * distance, size), side) != 0;
    }

    /// <summary>The direction from the middle of the balloon to its arrow.</summary>
    static Vector2 GetEdge(ArrowPivot arrowPivot) => ((int)arrowPivot / 3) switch
    {
        0 => new Vector2(0, 1),
        1 => new Vector2(0, -1),
        2 => new Vector2(-1, 0),
        _ => new Vector2(1, 0),
    };

    /// <summary>How far a balloon has to move to be seen as a whole.</summary>
    /// <param name="middle">Counted from the middle of the thumbnail.</param>
    Vector2 GetWayIntoScreen(Vector2 middle, Vector2 size)
    {
        var thumbnail = Object.Parent!.Rect;
        Span<Vector3> screen = stackalloc Vector3[4];
        Object.GetAbove<Canvas>()!.Root.Rect.GetWorldCorners(screen);
        var room = size / 2 + new Vector2(ScreenMargin);
        var lowest = ToThumbnail(screen[0]) + room - middle;
        var highest = ToThumbnail(screen[2]) - room - middle;
        return Vector2.Max(lowest, Vector2.Zero) + Vector2.Min(highest, Vector2.Zero);

        Vector2 ToThumbnail(Vector3 point) => thumbnail.ToLocal(point) is var local ? new Vector2(local.X, local.Y) - thumbnail.Area.Center : default;
    }

    public sealed class Arrow
    {
        /// <summary>For which places this arrow is drawn.</summary>
        [Layout] public ArrowPivot[] pivot = [];

        [Layout] public UiRect? root;
    }
}
