using System.Collections.Generic;
using System.Security;
using System.Text;

namespace Halvo.ContentBuilder;

/// <summary>
/// Turns lines into the markup of pages. "= " begins a heading, "- " a point of a list; other lines are paragraphs, and
/// "*word*" stands out.
/// </summary>
public static class PageText
{
    const string HeadingColour = "#FFD21F", StrongColour = "#16C2E0";

    public static string Write(IEnumerable<SourceLine> lines)
    {
        var page = new StringBuilder("<post>");
        bool inList = false;
        foreach (var line in lines)
        {
            bool isPoint = line.Content.StartsWith("- ");
            if (isPoint != inList)
                page.Append(isPoint ? "<ul>" : "</ul>");
            inList = isPoint;
            if (isPoint)
                page.Append("<li>").Append(SecurityElement.Escape(line.Content[2..])).Append("</li>");
            else if (line.Content.StartsWith("= "))
                page.Append("<padding value=\"1\"/><div font-size=\"26\"><span color=\"").Append(HeadingColour).Append("\">")
                    .Append(SecurityElement.Escape(line.Content[2..])).Append("</span></div>");
            else
                page.Append("<div>").Append(Strong(SecurityElement.Escape(line.Content)!)).Append("</div>");
        }
        return page.Append(inList ? "</ul>" : "").Append("</post>").ToString();
    }

    static string Strong(string text)
    {
        string[] parts = text.Split('*');
        var result = new StringBuilder();
        for (int i = 0; i < parts.Length; i++)
            result.Append(i % 2 == 0 ? parts[i] : $"<span color=\"{StrongColour}\">{parts[i]}</span>");
        return result.ToString();
    }
}
