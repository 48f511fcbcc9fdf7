using Engine;

namespace Halvo;

/// <summary>Puts its visible children one behind the other, when it is asked to.</summary>
public sealed class RightwardLayoutGroup : Component, IUiComponent
{
    [Layout] float spacing = 0;

    public void Layout()
    {
        var x = -Rect.Pivot.X * Rect.Width;
        foreach (var child in Object.Children)
        {
            if (child is not { ActiveInHierarchy: true, HasRect: true }) continue;
            child.Rect.X = x;
            x += spacing + child.Rect.Width;
        }
    }
}
