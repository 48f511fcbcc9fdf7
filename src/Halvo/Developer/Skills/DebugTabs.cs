/*
 * Shows one canvas group out of several and lights the lamp with the same index, beginning with
 * the first.
 */
using Engine;

namespace Halvo;

/// <summary>Several lists in one place, of which one is seen.</summary>
public sealed class DebugTabs : Component, IUiComponent
{
    static readonly Color32 onColor = new(0, 128, 0), offColor = new(0, 0, 0, 200);

    [Layout] CanvasGroup[] groups = [];
    [Layout] Image[] lamps = [];

    [Layout]
    public void Select(int index)
    {
        // The groups set the count, so there must be at least as many lamps. An index outside the
        // range hides all groups.
        for (var i = 0; i < groups.Length; i++)
        {
            groups[i].Alpha = i == index ? 1 : 0;
            groups[i].Interactable = groups[i].BlocksTouches = i == index;
            lamps[i].Color = i == index ? onColor : offColor;
        }
    }

    protected override void OnStart() => Select(0);
}
