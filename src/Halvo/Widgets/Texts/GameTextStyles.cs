using Engine;
using static Halvo.HouseColours;

namespace Halvo.App;

/// <summary>The lettering of the game: heavy display letters for titles and buttons, round ones for what is read.</summary>
public static class GameTextStyles
{
    /// <summary>Lettering on what cannot be used.</summary>
    public static readonly Color Off = Color.Parse("#6A6278");

    public static void Set()
    {
        LayoutValues.Colors = HouseColours.ByName;
        var display = Assets.Load<Font>("Fonts/Display");
        var heavy = Assets.Load<Font>("Fonts/Heavy");
        var text = Assets.Load<Font>("Fonts/Text");
        var rare = Assets.Load<Font>("Fonts/Rare");
        var own = Assets.Load<Font>("Fonts/Own");
        foreach (var font in new[] { display, heavy, text })
        {
            if (font == null) continue;
            if (font == display && heavy != null) font.AddFallback(heavy);
            if (own != null) font.AddFallback(own);
            if (rare != null) font.AddFallback(rare);
        }
        // Its dot clogs up to the size of titles: it reads 王.
        display?.Leave("玉");
        if (text != null) text.Bold = heavy;
        Font.Main = text ?? heavy ?? display ?? rare;

        // Dense kanji clog in the display letters below 24: smaller texts use the heavy round ones.
        Add("title", display, 28, Ink);
        Add("popupTitle", display, 30, Paper, outline: 8);
        Add("popupTitleInk", display, 30, Ink);
        Add("popupTitleYellow", display, 30, Yellow);
        Add("message", text, 22, Ink, spacing: 1.12f);
        Add("messagePaper", text, 22, Paper, spacing: 1.12f);
        Add("alert", heavy, 20, Yellow);
        Add("menu", display, 40, Paper, outline: 9);
        Add("menuSmall", display, 30, Paper, outline: 7);
        Add("menuSmallInk", display, 30, Ink);
        Add("menuSmallOff", display, 30, Off);
        Add("button", display, 26, Paper, outlinePart: 0.22f);
        Add("buttonInk", display, 26, Ink);
        Add("buttonOff", display, 26, Off);
        Add("buttonSmall", heavy, 20, Paper, outline: 5);
        Add("buttonSmallInk", heavy, 20, Ink);
        Add("buttonSmallOff", heavy, 20, Off);
        Add("number", display, 28, Ink);
        Add("numberPaper", display, 28, Paper);
        Add("body", text, 22, Ink);
        Add("bodyPaper", text, 22, Paper);
        Add("counter", heavy, 20, Ink);
        Add("counterPaper", heavy, 20, Paper);
        Add("label", heavy, 16, Ink);
        Add("labelPaper", heavy, 16, Paper);
        Add("small", text, 14, Ink);
        Add("smallPaper", text, 14, Paper, outline: 5);
    }

    static void Add(string name, Font? font, float size, Color color, float outline = 0, float outlinePart = 0, float spacing = 1) =>
        TextStyle.Set(new TextStyle(name) { Font = font, Size = size, Color = color, Outline = outline, OutlinePart = outlinePart, OutlineColor = Ink, LineSpacing = spacing });
}
