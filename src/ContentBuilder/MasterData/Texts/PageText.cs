using System.Collections.Generic;
using System.Globalization;
using System.Security;
using System.Text;

namespace Halvo.ContentBuilder;

/// <summary>
/// Turns lines into the markup of pages. "= " begins a heading, "- " a point of a list, "! " is a picture of the folder "news",
/// "> Halvo.GachaTopScene?4?2 the words" leads to a screen and says what it shall show; other lines are paragraphs, and "*word*"
/// stands out.
/// </summary>
public static class PageText
{
    const string Yellow = "#FFD21F", Cyan = "#16C2E0", Red = "#E71858", Ink = "#16121C";

    /// <param name="isOnPaper">Else the page lies on ink, where bright colours can be read.</param>
    public static string Write(IEnumerable<SourceLine> lines, bool isOnPaper = false)
    {
        var (heading, strong) = isOnPaper ? (Red, Red) : (Yellow, Cyan);
        var page = new StringBuilder("<post>");
        var inList = false;
        foreach (var line in lines)
        {
            var isPoint = line.Content.StartsWith("- ");
            if (isPoint != inList)
                page.Append(!isPoint ? "</ul>" : isOnPaper ? $"<ul color=\"{Ink}\">" : "<ul>");
            inList = isPoint;
            if (isPoint)
                page.Append("<li>").Append(Strong(SecurityElement.Escape(line.Content[2..])!, "&lt;color={0}&gt;{1}&lt;/color&gt;", strong)).Append("</li>");
            else if (line.Content.StartsWith("> "))
                page.Append(Link(line.Content[2..].Split(' ', 2), heading));
            else if (line.Content.StartsWith("! "))
                page.Append("<img src=\"").Append(line.Content[2..]).Append(".png\"/>");
            else if (line.Content.StartsWith("= "))
                page.Append("<padding value=\"0\"/><div font-size=\"26\"><span color=\"").Append(heading).Append("\">")
                    .Append(SecurityElement.Escape(line.Content[2..])).Append("</span></div>");
            else
                page.Append("<div>").Append(Strong(SecurityElement.Escape(line.Content)!, "<span color=\"{0}\">{1}</span>", strong)).Append("</div>");
        }
        return page.Append(inList ? "</ul>" : "").Append("</post>").ToString();
    }

    static string Link(string[] link, string colour)
    {
        var target = link[0].Split('?', 2);
        var param = target.Length > 1 ? $" scene-param=\"{target[1]}\"" : "";
        return $"<link><a scene=\"{target[0]}\"{param} color=\"{colour}\">{SecurityElement.Escape(link[^1])}</a></link>";
    }

    /// <summary>Points of lists hold no elements, but their text may hold tags.</summary>
    static string Strong(string text, string form, string colour)
    {
        var parts = text.Split('*');
        var result = new StringBuilder();
        for (var i = 0; i < parts.Length; i++)
            result.Append(i % 2 == 0 ? parts[i] : string.Format(CultureInfo.InvariantCulture, form, colour, parts[i]));
        return result.ToString();
    }
}
