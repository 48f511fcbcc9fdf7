using System;
using System.Numerics;

namespace Engine;

/// <summary>Plays two fingers on a component while the mouse wheel turns.</summary>
sealed class PinchGesture(PointerPart part)
{
    const float StartWidth = 160;
    const float PerNotch = 1.25f;
    const int Frames = 4;

    Component? target;
    Vector2 center;
    float width;
    float wantedWidth;
    int framesLeft;

    public void Turn(Component component, Vector2 position, float notches)
    {
        if (notches == 0) return;
        if (target == null)
        {
            (target, center, width, wantedWidth) = (component, position, StartWidth, StartWidth);
            Left.Press(center - new Vector2(width / 2, 0), component);
            Right.Press(center + new Vector2(width / 2, 0), component);
        }
        wantedWidth = Math.Clamp(wantedWidth * MathF.Pow(PerNotch, notches), 20, 2000);
        framesLeft = Frames;
    }

    public void Step()
    {
        if (target == null) return;
        if (framesLeft == 0 || target.IsGone())
        {
            Left.Release();
            Right.Release();
            target = null;
            return;
        }
        width += (wantedWidth - width) / framesLeft--;
        Left.MoveTo(center - new Vector2(width / 2, 0));
        Right.MoveTo(center + new Vector2(width / 2, 0));
    }

    PointerTracker Left => part.Tracker(SecondFinger.Id + 1);

    PointerTracker Right => part.Tracker(SecondFinger.Id + 2);
}
