using System.Collections.Generic;

namespace Halvo;

/// <summary>Knows every button that can be seen, and keeps all of them quiet while something else follows the finger.</summary>
public sealed class ButtonManager : BaseScript
{
    readonly List<ButtonBase> buttons = [];

    /// <summary>No button reacts. Set by lists and carousels from the begin to the end of a drag.</summary>
    public bool isSuspend { get; private set; }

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
