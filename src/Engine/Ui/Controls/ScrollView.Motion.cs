using System;
using System.Numerics;

namespace Engine;

public partial class ScrollView
{
    const float SpringTime = 0.045f;
    const float WheelStep = 80;
    const float WheelPull = 250;

    Vector2 wheelWay;
    float wheelHold;
    Vector2 lastPosition;
    (Vector2 Min, Vector2 Max, Vector2 View) told;

    /// <summary>The wheel scrolls; at the edge a few quick notches pull the content as a finger would.</summary>
    public virtual void OnWheel(Pointer pointer, Vector2 notches)
    {
        if (Content.IsGone()) return;
        velocity = Vector2.Zero;
        wheelWay += !Vertical && notches.X == 0 ? new Vector2(notches.Y, 0) * WheelStep : new Vector2(notches.X, -notches.Y) * WheelStep;
        wheelHold = 0.15f;
    }

    protected override void OnCreate() => Object.Add<ScrollWatch>().View = this;

    protected override void OnEnable()
    {
        if (!Content.IsGone()) lastPosition = Content.AnchoredPosition;
    }

    protected override void OnDisable() => StopMovement();

    protected override void OnLateUpdate()
    {
        if (Content.IsGone()) return;
        var seconds = Time.UnscaledDelta;
        if (wheelWay != Vector2.Zero) TurnWheel(seconds);
        else if (!dragging) Coast(seconds);
        if (dragging && Inertia && seconds > 0)
            velocity = Vector2.Lerp(velocity, (Content.AnchoredPosition - lastPosition) / seconds, MathF.Min(1, seconds * 10));
        lastPosition = Content.AnchoredPosition;
        TellMoved();
    }

    void Coast(float seconds)
    {
        wheelHold -= seconds;
        var back = Movement == ScrollMovement.Unrestricted ? Vector2.Zero : Overhang(Vector2.Zero);
        if (velocity == Vector2.Zero && back == Vector2.Zero || wheelHold > 0) return;
        var position = Content!.AnchoredPosition;
        for (var axis = 0; axis < 2; axis++)
        {
            if (Movement == ScrollMovement.Elastic && back[axis] != 0) position[axis] += Spring(back[axis], axis, seconds);
            else if (Inertia)
            {
                velocity[axis] *= MathF.Pow(Deceleration, seconds);
                if (MathF.Abs(velocity[axis]) < 1) velocity[axis] = 0;
                position[axis] += velocity[axis] * seconds;
            }
            else velocity[axis] = 0;
        }
        if (Movement == ScrollMovement.Clamped) position += Overhang(position - Content.AnchoredPosition);
        Content.AnchoredPosition = position;
    }

    /// <summary>The way of a damped spring within a step; it ends exactly at the edge.</summary>
    float Spring(float back, int axis, float seconds)
    {
        var pace = 1 / SpringTime;
        var fade = MathF.Exp(-pace * seconds);
        var push = (velocity[axis] - pace * back) * seconds;
        velocity[axis] = (velocity[axis] - pace * push) * fade;
        var rest = (-back + push) * fade;
        if (MathF.Abs(rest) >= 0.5f || MathF.Abs(velocity[axis]) > 30) return rest + back;
        velocity[axis] = 0;
        return back;
    }

    void TurnWheel(float seconds)
    {
        var step = wheelWay * (1 - MathF.Exp(-20 * seconds));
        if (wheelWay.LengthSquared() < 1) step = wheelWay;
        wheelWay -= step;
        if (!Horizontal) step.X = 0;
        if (!Vertical) step.Y = 0;
        var over = Movement == ScrollMovement.Unrestricted ? Vector2.Zero : Overhang(step);
        if (Movement == ScrollMovement.Elastic) over -= Vector2.Clamp(over, new Vector2(-WheelPull), new Vector2(WheelPull));
        Content!.AnchoredPosition += step + over;
    }

    /// <summary>Raises the event if the content lies elsewhere in the window than last time.</summary>
    internal void TellMoved()
    {
        if (Content.IsGone()) return;
        Measure(out var min, out var max);
        var now = (min, max, Viewport!.Size);
        if (now == told) return;
        RaiseValueChanged(Normalized);
        ShowBars();
        Measure(out min, out max);
        told = (min, max, Viewport!.Size);
    }

    protected void RaiseValueChanged(Vector2 value) => OnValueChanged.Raise(value);
}
