/*
 * Answers how small an object may get and how large it wants to be along one axis, for layout
 * groups and size fitters. An enabled LayoutElement with a value of 0 or more decides; otherwise
 * the largest answer of the enabled components does.
 */
using System;

namespace Engine;

/// <summary>Minimum and preferred sizes of objects, over all their components.</summary>
static class LayoutSizes
{
    public static float Min(SceneObject place, bool vertical)
    {
        if (Element(place) is { } element && (vertical ? element.MinHeight : element.MinWidth) is >= 0 and var own) return own;
        // Starting at 0 makes answers of -1 drop out, so the result is never negative.
        var size = 0f;
        for (var i = 0; i < place.Components.Count; i++)
            if (place.Components[i] is ILayoutSize part and Component { Enabled: true })
                size = Math.Max(size, vertical ? part.MinHeight : part.MinWidth);
        return size;
    }

    public static float Preferred(SceneObject place, bool vertical)
    {
        var size = 0f;
        if (Element(place) is { } element && (vertical ? element.PreferredHeight : element.PreferredWidth) is >= 0 and var own) size = own;
        else
        {
            for (var i = 0; i < place.Components.Count; i++)
                if (place.Components[i] is ILayoutSize part and Component { Enabled: true })
                    size = Math.Max(size, vertical ? part.PreferredHeight : part.PreferredWidth);
        }
        // The minimum wins even over a LayoutElement's preferred size: preferred 50 with a minimum
        // of 80 gives 80.
        return Math.Max(size, Min(place, vertical));
    }

    static LayoutElement? Element(SceneObject place) => place.Get<LayoutElement>() is { Enabled: true } element ? element : null;
}
