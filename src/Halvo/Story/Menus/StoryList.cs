using System;
using Engine;

namespace Halvo;

/// <summary>Rows of the story menus. They stand on a slant, like everything on a page, however far the player has scrolled.</summary>
public abstract class StoryList<T> : ResizableScrollList<T> where T : class, IResizableScrollListItemData
{
    /// <summary>How far a row moves to the left for each unit that it lies lower.</summary>
    [Layout] float slant = 0;

    public Sequence SlideIn(Func<T, bool>? filter = null) => Each(filter, static row => row.SlideIn());

    public Sequence SlideOut(Func<T, bool>? filter = null)
    {
        scrollRect.StopMovement();
        return Each(filter, static row => row.SlideOut());
    }

    public void PutAway()
    {
        foreach (var item in displayedItems) ((StoryRow<T>)item).SlideOutImmediately();
    }

    /// <summary>With a record in the middle, as far as there are others around it.</summary>
    public void ShowAround(int index)
    {
        if (index < 0) return;
        SetContentPosition(index, 0.5f, scrollRect.Viewport!.Height / 2, true);
        UpdateScrollListItems();
    }

    /// <summary>Few rows stand in the middle of the page and cannot be scrolled.</summary>
    /// <returns>False if there are more than fit.</returns>
    public bool Center()
    {
        var free = scrollRect.Viewport!.Height - (scrollRect.Content!.Height - firstMargin - lastMargin);
        scrollRect.Vertical = free < 0;
        if (free < 0) return false;
        firstMargin = lastMargin = free / 2;
        return true;
    }

    protected override void OnLateUpdate()
    {
        var top = scrollRect.Content!.Y;
        for (var i = 0; i < instantiatedItems.Count; i++)
            if (instantiatedItems[i] is StoryRow<T> row) row.leaning.X = slant * (row.Rect.Y + top);
    }

    /// <summary>One after the other.</summary>
    Sequence Each(Func<T, bool>? filter, Func<StoryRow<T>, Tween> slide)
    {
        var all = new Sequence();
        var count = 0;
        foreach (var item in displayedItems)
            if (filter == null || filter(item.data!)) all.Insert(count++ * Const.spf, slide((StoryRow<T>)item));
        return all;
    }
}
