using System;
using System.Numerics;

namespace Engine;

/// <summary>A window onto a larger content, which the player moves with a finger or the wheel.</summary>
public partial class ScrollView : Component, IUiComponent, IDragReady, IBeginDrag, IDrag, IEndDrag, IWheel
{
    Vector2 velocity;
    Vector2 pulledFrom;
    Vector2 contentFrom;
    int draggedBy;
    bool dragging;

    [Layout] public UiRect? Content { get; set; }

    /// <summary>The visible part; the own rectangle unless set.</summary>
    [Layout]
    public UiRect? Viewport
    {
        get => field.OrNull() ?? Rect;
        set;
    }

    [Layout] public bool Horizontal { get; set; }

    [Layout] public bool Vertical { get; set; } = true;

    [Layout] public ScrollMovement Movement { get; set; }

    /// <summary>Goes on moving when it is let go.</summary>
    [Layout] public bool Inertia { get; set; } = true;

    /// <summary>The part of the speed that is left after a second.</summary>
    [Layout] public float Deceleration { get; set; } = 0.135f;

    [Layout] public ScrollBar? HorizontalBar { get; set; }

    [Layout] public ScrollBar? VerticalBar { get; set; }

    /// <summary>Raised after all updates of a frame in which the content has moved, also by code, with <see cref="Normalized"/>.</summary>
    [Layout] public EventHook<Vector2> OnValueChanged { get; set; } = new();

    /// <summary>In units a second.</summary>
    public Vector2 Velocity
    {
        get => velocity;
        set => velocity = value;
    }

    /// <summary>Ends speed, spring and drag. A finger that goes on moving takes hold of the content anew.</summary>
    public virtual void StopMovement()
    {
        velocity = wheelWay = Vector2.Zero;
        wheelHold = 0;
        dragging = false;
    }

    public virtual void OnDragReady(Pointer pointer) => velocity = wheelWay = Vector2.Zero;

    public virtual void OnBeginDrag(Pointer pointer) => Grip(pointer, pointer.PressPosition);

    public virtual void OnDrag(Pointer pointer)
    {
        if (Content.IsGone() || dragging && pointer.Id != draggedBy) return;
        if (!dragging) Grip(pointer, pointer.Position - pointer.Movement);
        if (!dragging || !Viewport!.ScreenToLocal(pointer.Position, pointer.PressCamera, out var place)) return;
        MoveWithin(contentFrom + place - pulledFrom);
    }

    public virtual void OnEndDrag(Pointer pointer)
    {
        if (pointer.Id == draggedBy) dragging = false;
    }

    void Grip(Pointer pointer, Vector2 position)
    {
        if (Content.IsGone() || !Viewport!.ScreenToLocal(position, pointer.PressCamera, out pulledFrom)) return;
        contentFrom = Content.AnchoredPosition + Stretch();
        (dragging, draggedBy) = (true, pointer.Id);
        velocity = Vector2.Zero;
    }

    /// <summary>Moves along the open axes; what leads past an edge is held back or stretched.</summary>
    void MoveWithin(Vector2 position)
    {
        var present = Content!.AnchoredPosition;
        if (!Horizontal) position.X = present.X;
        if (!Vertical) position.Y = present.Y;
        if (Movement != ScrollMovement.Unrestricted)
        {
            var back = Overhang(position - present);
            position += back;
            if (Movement == ScrollMovement.Elastic)
            {
                var size = Viewport!.Size;
                position -= new Vector2(Shown(back.X, size.X), Shown(back.Y, size.Y));
            }
        }
        Content.AnchoredPosition = position;
    }

    /// <summary>How much of a pull past the edge shows.</summary>
    static float Shown(float pull, float view) => view <= 0 ? 0 : pull * view / (MathF.Abs(pull) + view);

    /// <summary>What the finger has pulled beyond what shows, so that a new grip goes on where the last one was.</summary>
    Vector2 Stretch()
    {
        if (Movement != ScrollMovement.Elastic) return Vector2.Zero;
        var back = Overhang(Vector2.Zero);
        var size = Viewport!.Size;
        return new Vector2(Hidden(back.X, size.X), Hidden(back.Y, size.Y));
    }

    static float Hidden(float shown, float view)
    {
        var part = MathF.Min(MathF.Abs(shown), view * 0.95f);
        return view <= 0 ? 0 : -MathF.Sign(shown) * (part * view / (view - part) - part);
    }
}
