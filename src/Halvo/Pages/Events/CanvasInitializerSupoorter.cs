using Engine;

namespace Halvo.EventPage;

/// <summary>A canvas that is fitted to the screen.</summary>
[PageElement]
public sealed class CanvasInitializerSupoorter : PageContentsComponent
{
    /// <summary>See <see cref="CanvasContentType"/>.</summary>
    [Layout] public int canvasContentType { get; private set; }
}
