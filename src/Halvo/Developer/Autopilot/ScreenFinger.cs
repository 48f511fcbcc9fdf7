/*
 * Finds a button that could be pressed now and plays a touch on it over several frames. Find gives
 * the point, Tap puts the pointer down there, and repeated calls of Step lift it and end the tap.
 * The debug windows' input stays off from Tap until Rest, so that they don't take the touch.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Taps like the player's own finger, one after the other, past the developers' windows.</summary>
sealed class ScreenFinger(DebugUiManager ui)
{
    const float HoldSeconds = 0.07f;

    readonly List<PointerHit> hits = [];
    Vector2 place;
    /// <summary>
    /// -1 at rest, else the seconds held, and float.MaxValue once the release is sent. With steps
    /// of 0.02 s, the fourth reaches 0.08, the fifth releases and the sixth rests.
    /// </summary>
    float held = -1;

    public bool IsDown => held >= 0;

    public static Vector2 Middle => new(Screen.Width / 2f, Screen.Height / 2f);

    public static bool IsInSight(Vector2 point) => point.X > 0 && point.X < Screen.Width && point.Y > 0 && point.Y < Screen.Height;

    /// <summary>The middle of a button that the player could press now.</summary>
    public Vector2? Find(params System.ReadOnlySpan<string> names)
    {
        if (IsShieldUp()) return null;
        // Earlier names win: a later one counts only if no button of those before it can be
        // pressed.
        foreach (var name in names)
            foreach (var button in World.FindAll<ButtonBase>())
                if (button.Object.Name == name && button.isTriggerable && PointerScript.PlaceOf(button.Object) is var point && IsInSight(point) && IsOnTop(button, point)) return point;
        return null;
    }

    public void Tap(Vector2 point)
    {
        (place, held, ui.inputEnabled) = (point, 0, false);
        EngineHost.Current.Pointer.Down(0, place.X, place.Y);
    }

    public void Step(float deltaTime)
    {
        if (!IsDown) return;
        if (held < HoldSeconds) held += deltaTime;
        else if (held < float.MaxValue)
        {
            EngineHost.Current.Pointer.Up(0, place.X, place.Y);
            held = float.MaxValue;
        }
        // The release has been heard by now.
        else Rest();
    }

    public void Rest() => (held, ui.inputEnabled) = (-1, true);

    public static bool IsShieldUp() => System.Enum.GetValues<ShieldObject.Type>().Any(ShieldObject.IsEnabled);

    /// <summary>
    /// Leaves the input switched on, so Find belongs between taps. The topmost hit may also be a
    /// child of the button.
    /// </summary>
    bool IsOnTop(ButtonBase button, Vector2 point)
    {
        ui.inputEnabled = false;
        Pointers.RaycastAll(point, hits);
        ui.inputEnabled = true;
        return hits.Count > 0 && hits[0].Object.IsWithin(button.Object);
    }
}
