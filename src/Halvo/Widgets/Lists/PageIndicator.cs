/*
 * Keeps as many dots as asked for and lights the one at the current index. CreateIndicator only
 * adds or removes dots at the end, and Light skips an index that has no dot.
 */
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>A row of dots below something that is leafed through.</summary>
public sealed class PageIndicator : Component, IUiComponent
{
    readonly List<Image> dots = [];

    [Layout] Sprite indicatorOn = null!;
    [Layout] Sprite indicatorOff = null!;

    int shown;

    public void CreateIndicator(int count)
    {
        for (var i = dots.Count - 1; i >= count; i--)
        {
            // The image sits inside a place object of its own, so the parent has to go with it.
            dots[i].Object.Parent!.Destroy();
            dots.RemoveAt(i);
        }
        for (var i = dots.Count; i < count; i++)
        {
            var place = new SceneObject("Indicator", Object);
            place.Rect.SizeDelta = new(27, 34);
            var element = place.Add<LayoutElement>();
            (element.MinWidth, element.MinHeight) = (27, 34);
            var dot = new SceneObject("Image", place).Add<Image>();
            dot.Touchable = false;
            dots.Add(dot);
            Light(i, false);
        }
    }

    public void Show(int index)
    {
        // Darkened first, so that showing the same index twice leaves its dot lit.
        Light(shown, false);
        shown = index;
        Light(index, true);
    }

    void Light(int index, bool on)
    {
        if (index < 0 || index >= dots.Count) return;
        dots[index].ReplaceSprite(on ? indicatorOn : indicatorOff);
        dots[index].SetNativeSize();
    }
}
