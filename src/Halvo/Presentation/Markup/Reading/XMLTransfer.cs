/*
 * Turns the markup of a page into a list of items for widgets to show. ToRichText fills in the
 * marks, parses the result and gives each child of the root to Read, which picks the item by tag
 * name. Texts get their colours as rich text tags through SpanOf and CreateUlText. Optional
 * attributes that are missing turn into empty text, null or a default, whereas a missing required
 * one throws and ends the page. Each call builds its own list; the replacer and the reader
 * settings are shared between calls.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using System.Xml;
using Engine;

namespace Halvo.Xml;

/// <summary>Reads the pages of news, mail and help. A fault ends a page where it stands; what came before is shown.</summary>
public static partial class XMLTransfer
{
    public const int DEFAULT_FONT_SIZE = 22;
    public const float DEFAULT_LINE_SPACING = 0.7f;
    /// <summary>
    /// Serves as the font size of the empty lines that a padding element makes.
    /// </summary>
    public const int DEFAULT_PADDING_PIXEL = 24;

    /// <summary>
    /// The leading # is cut off before use, because GetTextColor adds its own.
    /// </summary>
    const string defaultTextColorCode = "#ffffff";
    const char fullWidthSpace = '\u3000';

    static readonly XMLTransferSourceReplacer replacer = new();

    /// <summary>Pages come from elsewhere: they can name no files and no entities of their own.</summary>
    static readonly XmlReaderSettings safe = new() { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null };

    public enum Align
    {
        Left = 0,
        Right = 1,
        Center = 2,
    }

    public static List<XMLItemBaseParam> ToRichText(string source)
    {
        // Made outside the try, so that items added before a fault are still returned.
        var items = new List<XMLItemBaseParam>();
        try
        {
            var page = new XmlDocument { XmlResolver = null };
            // Marks are replaced before parsing, so a value put in is read as markup and must keep
            // the page well-formed. A mark without its partner can throw here, which leaves the
            // list empty.
            using var reader = XmlReader.Create(new StringReader(replacer.Replace(source)), safe);
            // The whole page is parsed before the first item is made. Broken XML anywhere
            // therefore gives an empty list, while a fault found later by Read, such as an img
            // without src after one div, still leaves that div.
            page.Load(reader);
            // The first node is taken as the root, so the root element must stand first in the
            // page.
            foreach (XmlNode node in page.FirstChild!.ChildNodes) Read(node, items);
        }
        catch (Exception error) when (error is XmlException or FormatException or ArgumentException or OverflowException or InvalidOperationException)
        {
            // Half a page is better than none.
        }
        return items;
    }

    /// <summary>Takes the tags out of a text that would break a page: sizes, materials and pictures.</summary>
    public static string EscapeCanvasGUIRichTextTag(string richText) => Forbidden().Replace(richText, "");

    /// <summary>
    /// Adds one item for most tags, one for each li of a ul, and none for an unknown tag. An item
    /// is added once it is fully built, so a throw leaves no half-made one in the list.
    /// </summary>
    static void Read(XmlNode node, List<XMLItemBaseParam> items)
    {
        switch (node.Name)
        {
            case "div":
                items.Add(new XMLTextItemParam(CreateDivAttributeText(node), GetFontSizeAttribute(node), GetAlignAttribute(node, Align.Left), GetTextBackgroundColor(node)));
                break;
            case "img":
                // Only src is required. Number gives 0 or -1 for a size that is unreadable or
                // missing, and the item turns both into null.
                items.Add(new XMLImageItemParam(Required(node, "src"), Number(node, "width"), Number(node, "height"), GetLinkAttribute(node), GetSceneNameAttribute(node),
                    GetSceneParamAttribute(node), GetAlignAttribute(node, Align.Center)));
                break;
            case "padding":
                var lines = int.Parse(Required(node, "value"), NumberStyles.Integer, CultureInfo.InvariantCulture);
                // A value of 2 gives two line feeds. A negative one gives an empty text, as the
                // string constructor would throw on it; a value that is no number has already
                // thrown in Parse.
                items.Add(new XMLTextItemParam(new string('\n', Math.Max(0, lines)), DEFAULT_PADDING_PIXEL));
                break;
            case "ul":
                items.AddRange(CreateUlText(node));
                break;
            case "link":
                // A wrong number of rows is logged and the page goes on, but a row that is no
                // element throws in ReadRow and ends it.
                if (node.ChildNodes.Count is 1 or 2) items.Add(new XMLLinkItemParam([.. node.ChildNodes.Cast<XmlNode>().Select(ReadRow)]));
                else Debug.Log("linkタグの設定に不備があります。");
                break;
            default:
                // Text directly below the root also lands here, under the name #text, and is
                // skipped.
                Debug.Log("未対応Node:" + node.Name);
                break;
        }
    }

    static XMLTextItemParam ReadRow(XmlNode row) => row is XmlElement
        ? new XMLTextItemParam(CreateDivAttributeTextForLinkItem(row), GetFontSizeAttribute(row), GetAlignAttribute(row, Align.Left), GetTextBackgroundColor(row))
        : throw new FormatException("A link holds elements only.");

    [GeneratedRegex(@"<(size|material)\s*=\s*((\d+)|(\d*[.]\d+))\s*>|</(size|material)>|<quad\s*((material|size|x|y|width|height)\s*=\s*((\d+)|(\d*[.]\d+))\s*)*/>")]
    private static partial Regex Forbidden();

    public static string GetLinkAttribute(XmlNode node) => Value(node, "link") ?? "";

    public static string GetSceneNameAttribute(XmlNode node) => Value(node, "scene") ?? "";

    public static string GetSceneParamAttribute(XmlNode node) => Value(node, "scene-param") ?? "";

    /// <summary>
    /// "22" gives 22, but "22px" does not parse and gives null like a missing attribute.
    /// </summary>
    public static int? GetFontSizeAttribute(XmlNode node) =>
        int.TryParse(Value(node, "font-size"), NumberStyles.Integer, CultureInfo.InvariantCulture, out var size) ? size : null;

    public static Color? GetTextBackgroundColor(XmlNode node)
    {
        // A missing attribute is normal and passes without a log entry, unlike a malformed one
        // below.
        if (Value(node, "bg-color") is not { } value) return null;
        try
        {
            return Color.Parse(value);
        }
        catch (FormatException)
        {
            Debug.LogError($"色の{value}のhexは間違っている");
            return null;
        }
    }

    /// <summary>
    /// The caller chooses the fallback: Read passes Left for texts and Center for pictures.
    /// </summary>
    public static Align GetAlignAttribute(XmlNode node, Align defaultAlign) => Value(node, "align") switch
    {
        "left" => Align.Left,
        "right" => Align.Right,
        "center" => Align.Center,
        _ => defaultAlign,
    };

    /// <summary>The tag for the element's colour: empty for plain text, null for an element without a proper one.</summary>
    public static string? GetColorAttribute(XmlNode node) =>
        node.Attributes == null ? "" : node.Attributes["color"] is { } color ? GetTextColor(color) : null;

    /// <summary>Six or eight digits behind one character.</summary>
    public static string? GetTextColor(XmlNode attribute) => attribute.Value is { Length: 7 or 9 } value ? GetTextColor(value[1..]) : null;

    public static string? GetTextColor(string code) => code.Length is 6 or 8 ? $"<color=#{code}>" : null;

    /// <summary>
    /// Attributes is null for nodes such as plain text, so the readers built on this can be given
    /// any child node.
    /// </summary>
    static string? Value(XmlNode node, string name) => node.Attributes?[name]?.Value;

    /// <summary>
    /// ToRichText catches this exception, so the elements after this one are not read.
    /// </summary>
    static string Required(XmlNode node, string name) => Value(node, name) ?? throw new FormatException($"{node.Name} needs {name}.");

    /// <summary>-1 if it is missing, 0 if it is none.</summary>
    static int Number(XmlNode node, string name) =>
        Value(node, name) is not { } value ? -1 : int.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>A span for everything inside, be it plain text or an element with a target.</summary>
    public static List<Attribute> CreateDivAttributeText(XmlNode div)
    {
        var spans = new List<Attribute>();
        var start = 0;
        foreach (XmlNode child in div.ChildNodes)
        {
            spans.Add(SpanOf(child, start));
            // Keeps startIndex in step with the joined text of the item, which is these spans in
            // the same order.
            start += spans[^1].length;
        }
        return spans;
    }

    public static List<Attribute> CreateDivAttributeTextForLinkItem(XmlNode row) => [SpanOf(row, 0)];

    public static List<XMLTextItemParam> CreateUlText(XmlNode list)
    {
        // The pattern refuses both null and empty, so a list without a proper colour gets the
        // default one and its items are always wrapped in a tag.
        var color = GetColorAttribute(list) is { Length: > 0 } own ? own : GetTextColor(defaultTextColorCode[1..]);
        var marker = Value(list, "type-str") ?? "・";
        if (Value(list, "style-position") == "inside") marker += " ";
        var markerColor = (list.Attributes?["style-color"] is { } chosen ? GetTextColor(chosen) : null) ?? color;
        // Anything but li, such as loose text between the items, is left out.
        return [.. list.ChildNodes.Cast<XmlNode>().Where(item => item.Name == "li").Select(item =>
        {
            // Further lines begin below the first letter.
            var body = LineEnd().Replace(GetTextWithColor(CreateDivText(item), color), "\n" + fullWidthSpace);
            // Font size comes from the list, target and background from the single item.
            return new XMLTextItemParam(GetTextWithColor(marker, markerColor) + body, GetFontSizeAttribute(list), GetLinkAttribute(item), GetSceneNameAttribute(item),
                GetSceneParamAttribute(item), Align.Left, GetTextBackgroundColor(item));
        })];
    }

    /// <summary>
    /// A node without children gives its own text, which is empty for an empty element.
    /// </summary>
    public static string CreateDivText(XmlNode node) =>
        node.HasChildNodes ? string.Concat(node.ChildNodes.Cast<XmlNode>().Select(CreateDivText)) : node.InnerText;

    /// <param name="tag">Null or empty leaves the text as it is.</param>
    public static string GetTextWithColor(string text, string? tag) => string.IsNullOrEmpty(tag) ? text : tag + text + "</color>";

    /// <summary>
    /// The colour tags are part of the span, so its length is that of the marked-up text. A plain
    /// text node has no colour or target and passes through unchanged.
    /// </summary>
    static Attribute SpanOf(XmlNode node, int start) =>
        new(start, GetTextWithColor(CreateDivText(node), GetColorAttribute(node)), GetLinkAttribute(node), GetSceneNameAttribute(node), GetSceneParamAttribute(node));

    [GeneratedRegex(@"\r*\n")]
    private static partial Regex LineEnd();
}
