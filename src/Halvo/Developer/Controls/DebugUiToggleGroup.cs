/*
 * Remembers the selected toggle and switches off the former one; the new one turns itself on.
 */
namespace Halvo;

public sealed class DebugUiToggleGroup
{
    public delegate void OnSelect(DebugUiToggle selected, DebugUiToggle? old);

    public OnSelect? onSelect { get; set; }

    public DebugUiToggle? selected { get; private set; }

    public void SetOnToggle(DebugUiToggle selected)
    {
        // Runs before anything changes, also when the same toggle is chosen again.
        onSelect?.Invoke(selected, this.selected);
        if (this.selected != selected) this.selected?.SetOffFromGroup();
        this.selected = selected;
    }
}
