using Engine;

namespace Halvo.EventPage;

/// <summary>A page that is shown in a popup.</summary>
[PageElement]
public sealed class PopupPage : Page
{
    [Layout("width")] int ownWidth = 0;
    [Layout("height")] int ownHeight = 0;

    [Layout] public UiRect content { get; private set; } = null!;

    /// <summary>Empty: the popup has none.</summary>
    [Layout] public string title { get; private set; } = "";

    [Layout] public float offsetX { get; private set; }
    [Layout] public float offsetY { get; private set; }

    /// <summary>That of the content unless set.</summary>
    public float width => ownWidth > 0 ? ownWidth : content.Width;

    public float height => ownHeight > 0 ? ownHeight : content.Height;
}
