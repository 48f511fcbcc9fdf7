using System.Linq;
using Engine;
using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Developer;

/// <summary>The developers' windows are no objects of a screen: their controls are found by what stands on them.</summary>
static class DeveloperVisit
{
    /// <summary>F12 on the home.</summary>
    public static void OpenDeveloper(this Visitor visitor)
    {
        visitor.GoHome();
        visitor.ToggleDeveloper();
    }

    public static void ToggleDeveloper(this Visitor visitor)
    {
        visitor.Host.Keys.Press(Key.F12);
        visitor.Wait(0.2f);
    }

    /// <summary>Taps one after another, as in "状態", "ログ".</summary>
    public static void TapControl(this Visitor visitor, params string[] labels)
    {
        foreach (var label in labels)
        {
            DebugUiControl? found = null;
            visitor.WaitUntil(() => (found = Find(World.Find<DeveloperOverlay>()?.manager.root, label)) != null, label);
            visitor.TapControl(found!);
        }
    }

    public static void TapControl(this Visitor visitor, DebugUiControl control)
    {
        visitor.Wait(0.05f);
        visitor.Tap(control.leftX + control.width / 2, 640 - control.topY - control.height / 2);
    }

    /// <summary>The uppermost that is shown. The first line of what stands on it counts.</summary>
    public static DebugUiControl? Find(DebugUiControl? place, string label) =>
        place is not { enabled: true } ? null : place.EnumerateChildren().Reverse().Select(child => Find(child, label)).FirstOrDefault(static found => found != null) ?? (Label(place)?.Split('\n')[0] == label ? place : null);

    static string? Label(DebugUiControl control) => control switch
    {
        DebugUiButton button => button.text,
        DebugUiToggle toggle => toggle.text,
        _ => null,
    };
}
