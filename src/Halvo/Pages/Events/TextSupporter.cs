using Engine;

namespace Halvo.EventPage;

/// <summary>A text with placeholders, in one of the page's two fonts.</summary>
[PageElement]
public sealed class TextSupporter : PageContentsComponent
{
    [Layout] Text text = null!;

    /// <summary>1 takes the second font.</summary>
    [Layout] public int fontType { get; private set; }

    public override void ReplaceSource(ReplaceDelegate replace) => text.Value = replace(text.Value);

    public void SetFont(Font? font) => text.Font = font;

    public void RemoveFont() => text.Font = null;
}
