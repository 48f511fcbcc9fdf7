/*
 * Carries a number and the sprites to draw it with. ReplaceSource reads the number from the page's
 * text, and EventPageContainerBase then passes everything to a digit controller.
 */
using System.Collections.Generic;
using System.Globalization;
using Engine;

namespace Halvo.EventPage;

/// <summary>A number in the page's own digits.</summary>
[PageElement]
public sealed class DigitControllerSupporter : PageContentsComponent
{
    [Layout("number")] string source = "";

    [Layout] public List<Sprite> numberSprites { get; private set; } = [];

    /// <summary>With it, digits stand in groups of three.</summary>
    [Layout] public Sprite? commaSprite { get; private set; }

    [Layout("plusSignSprite")] public Sprite? plusSprite { get; private set; }
    [Layout("minusSignSprite")] public Sprite? minusSprite { get; private set; }
    [Layout] public int zeroPadding { get; private set; }

    public int number { get; set; }

    public override void ReplaceSource(ReplaceDelegate replace)
    {
        // Text that is no plain integer keeps the earlier number, 0 if none was set: "1200" is
        // read, while "1,200" or an empty text is not.
        if (int.TryParse(replace(source), NumberStyles.Integer, CultureInfo.InvariantCulture, out var parsed)) number = parsed;
    }
}
