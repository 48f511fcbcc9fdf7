using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Knows every button that can be seen, and keeps all of them quiet while something else follows the finger.</summary>
public sealed class ButtonManager : BaseScript
{
    readonly List<ButtonBase> buttons = [];
    readonly List<PointerHit> hits = [];

    /// <summary>No button reacts. Set by lists and carousels from the begin to the end of a drag.</summary>
    public bool isSuspend { get; private set; }

    public IReadOnlyList<ButtonBase> all => buttons;

    public void Initialize()
    {
        buttons.Clear();
        isSuspend = false;
    }

    /// <summary>A switch, not a count: one <see cref="Resume"/> ends any number of these.</summary>
    public void Suspend() => isSuspend = true;

    public void Resume() => isSuspend = false;

    public void AddButton(ButtonBase button) => buttons.Add(button);

    public void RemoveButton(ButtonBase button) => buttons.Remove(button);

    /// <summary>The button to which the key belongs now. Null while something lies over all of them.</summary>
    public ButtonBase? FindByKey(Key key)
    {
        for (var i = buttons.Count - 1; i >= 0; i--)
            if ((buttons[i].key == key || buttons[i].isOnlyAnswer) && IsInReach(buttons[i].Object)) return buttons[i];
        return null;
    }

    /// <summary>Whether a tap on its middle would reach it.</summary>
    public bool IsInReach(SceneObject place)
    {
        if (!place.ActiveInHierarchy) return false;
        var middle = place.Rect.LocalToScreen(place.Rect.Area.Center, place.GetAbove<Canvas>()?.EventCamera);
        // What waits beyond the edge is not there yet.
        if (middle.X < 0 || middle.Y < 0 || middle.X > Screen.Width || middle.Y > Screen.Height) return false;
        Pointers.RaycastAll(middle, hits);
        return hits.Count > 0 && hits[0].Object.IsWithin(place);
    }

    public bool IsNoClickedButtons()
    {
        foreach (var button in buttons)
            if (button.isClick) return false;
        return true;
    }

    public bool IsNoPressingButtons()
    {
        foreach (var button in buttons)
            if (button.isPressing) return false;
        return true;
    }

    public List<ButtonBase> GetClickedButtonBaseList() => buttons.FindAll(static button => button.isClick);

    public List<ButtonBase> GetPressingButtonBaseList() => buttons.FindAll(static button => button.isPressing);
}
