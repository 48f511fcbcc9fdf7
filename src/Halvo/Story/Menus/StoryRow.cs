using Engine;

namespace Halvo;

/// <summary>A row of the story menus. It comes from the right.</summary>
public abstract class StoryRow<T> : ResizableScrollListItem<T> where T : class, IResizableScrollListItemData
{
    const float Outside = 1100;
    const double SlideSeconds = 4 * Const.spf;

    /// <summary>What slides.</summary>
    [Layout] UiRect root = null!;

    /// <summary>What follows the slant of the page.</summary>
    [Layout] public UiRect leaning { get; private set; } = null!;

    public Tween SlideIn()
    {
        SlideOutImmediately();
        return root.MoveXTo(0, SlideSeconds);
    }

    public Tween SlideOut()
    {
        Tweens.Kill(root);
        return root.MoveXTo(Outside, SlideSeconds);
    }

    public void SlideOutImmediately()
    {
        Tweens.Kill(root);
        root.X = Outside;
    }

    protected internal override void OnDidUpdateData()
    {
        // It may have left the page with the last record.
        if (!Tweens.IsActive(root)) root.X = 0;
    }
}
