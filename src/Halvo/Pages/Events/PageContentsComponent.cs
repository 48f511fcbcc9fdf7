using Engine;

namespace Halvo.EventPage;

/// <summary>
/// A block of a page that the server delivers. Whoever shows the page first hands every block the page's values for the placeholders in
/// its texts and then does what the block is there for.
/// </summary>
public abstract class PageContentsComponent : Component
{
    /// <summary>Gives a text with its placeholders filled.</summary>
    public delegate string ReplaceDelegate(string text);

    public virtual void ReplaceSource(ReplaceDelegate replace)
    {
    }
}
