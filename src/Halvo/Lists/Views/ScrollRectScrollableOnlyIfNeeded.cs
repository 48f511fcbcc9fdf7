using Engine;

namespace Halvo;

/// <summary>Lets the scroll view beside it scroll only where its content is larger than its window.</summary>
public sealed class ScrollRectScrollableOnlyIfNeeded : BaseScript
{
    [Layout] bool _vertical = false;
    [Layout] bool _horizontal = false;

    ScrollView? _scrollRect;

    protected override void Init()
    {
        base.Init();
        _scrollRect = Get<ScrollView>();
    }

    protected override void OnUpdate()
    {
        if (_scrollRect?.Content is not { } content) return;
        var window = _scrollRect.Viewport!.Size;
        if (_vertical) _scrollRect.Vertical = window.Y < content.Height;
        if (_horizontal) _scrollRect.Horizontal = window.X < content.Width;
    }
}
