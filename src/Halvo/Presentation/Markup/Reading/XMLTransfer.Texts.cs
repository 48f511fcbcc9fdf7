/*
 * Turns the content of text elements into coloured strings. A div becomes a list of spans, one for
 * each direct child, and a link row becomes a single span; both go through SpanOf, which adds
 * colour and target. A list becomes one text item for each li, with its marker in front.
 * CreateDivText collects the bare text for them all.
 */
using System.Collections.Generic;
using System.Linq;
using System.Text.RegularExpressions;
using System.Xml;

namespace Halvo.Xml;

public static partial class XMLTransfer
{
    /// <summary>A span for everything inside, be it plain text or an element with a target.</summary>
    public static List<Attribute> CreateDivAttributeText(XmlNode div)
    {
        var spans = new List<Attribute>();
        var start = 0;
        foreach (XmlNode child in div.ChildNodes)
        {
            spans.Add(SpanOf(child, start));
            // Tags count towards the offset: after plain "ab", a red "cd" starts at 2 and is 25
            // characters long with its colour tags, so the next span starts at 27.
            start += spans[^1].length;
        }
        return spans;
    }

    public static List<Attribute> CreateDivAttributeTextForLinkItem(XmlNode row) => [SpanOf(row, 0)];

    public static List<XMLTextItemParam> CreateUlText(XmlNode list)
    {
        var color = GetColorAttribute(list) is { Length: > 0 } own ? own : GetTextColor(defaultTextColorCode[1..]);
        var marker = Value(list, "type-str") ?? "・";
        if (Value(list, "style-position") == "inside") marker += " ";
        // A missing or malformed style-color falls back to the colour of the text.
        var markerColor = (list.Attributes?["style-color"] is { } chosen ? GetTextColor(chosen) : null) ?? color;
        return [.. list.ChildNodes.Cast<XmlNode>().Where(item => item.Name == "li").Select(item =>
        {
            // Further lines begin below the first letter.
            var body = LineEnd().Replace(GetTextWithColor(CreateDivText(item), color), "\n" + fullWidthSpace);
            return new XMLTextItemParam(GetTextWithColor(marker, markerColor) + body, GetFontSizeAttribute(list), GetLinkAttribute(item), GetSceneNameAttribute(item),
                GetSceneParamAttribute(item), Align.Left, GetTextBackgroundColor(item));
        })];
    }

    /// <summary>
    /// Goes down to the leaves and joins their text, so colours and targets of inner elements are
    /// lost.
    /// </summary>
    public static string CreateDivText(XmlNode node) =>
        node.HasChildNodes ? string.Concat(node.ChildNodes.Cast<XmlNode>().Select(CreateDivText)) : node.InnerText;

    /// <param name="tag">Null or empty leaves the text as it is.</param>
    public static string GetTextWithColor(string text, string? tag) => string.IsNullOrEmpty(tag) ? text : tag + text + "</color>";

    static Attribute SpanOf(XmlNode node, int start) =>
        new(start, GetTextWithColor(CreateDivText(node), GetColorAttribute(node)), GetLinkAttribute(node), GetSceneNameAttribute(node), GetSceneParamAttribute(node));

    /// <summary>
    /// Takes carriage returns along with the line feed, so none stay behind before the indent.
    /// </summary>
    [GeneratedRegex(@"\r*\n")]
    private static partial Regex LineEnd();
}
