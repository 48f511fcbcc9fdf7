using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using System.Xml;

namespace Halvo.Xml;

/// <summary>Reads the pages of news, mail and help. A fault ends a page where it stands; what came before is shown.</summary>
public static partial class XMLTransfer
{
    public const int DEFAULT_FONT_SIZE = 22;
    public const float DEFAULT_LINE_SPACING = 0.7f;
    public const int DEFAULT_PADDING_PIXEL = 24;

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
        var items = new List<XMLItemBaseParam>();
        try
        {
            var page = new XmlDocument { XmlResolver = null };
            using var reader = XmlReader.Create(new StringReader(replacer.Replace(source)), safe);
            page.Load(reader);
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

    static void Read(XmlNode node, List<XMLItemBaseParam> items)
    {
        switch (node.Name)
        {
            case "div":
                items.Add(new XMLTextItemParam(CreateDivAttributeText(node), GetFontSizeAttribute(node), GetAlignAttribute(node, Align.Left), GetTextBackgroundColor(node)));
                break;
            case "img":
                items.Add(new XMLImageItemParam(Required(node, "src"), Number(node, "width"), Number(node, "height"), GetLinkAttribute(node), GetSceneNameAttribute(node),
                    GetSceneParamAttribute(node), GetAlignAttribute(node, Align.Center)));
                break;
            case "padding":
                var lines = int.Parse(Required(node, "value"), NumberStyles.Integer, CultureInfo.InvariantCulture);
                items.Add(new XMLTextItemParam(new string('\n', Math.Max(0, lines)), DEFAULT_PADDING_PIXEL));
                break;
            case "ul":
                items.AddRange(CreateUlText(node));
                break;
            case "link":
                if (node.ChildNodes.Count is 1 or 2) items.Add(new XMLLinkItemParam([.. node.ChildNodes.Cast<XmlNode>().Select(ReadRow)]));
                else Debug.Log("linkタグの設定に不備があります。");
                break;
            default:
                Debug.Log("未対応Node:" + node.Name);
                break;
        }
    }

    static XMLTextItemParam ReadRow(XmlNode row) => row is XmlElement
        ? new XMLTextItemParam(CreateDivAttributeTextForLinkItem(row), GetFontSizeAttribute(row), GetAlignAttribute(row, Align.Left), GetTextBackgroundColor(row))
        : throw new FormatException("A link holds elements only.");

    [GeneratedRegex(@"<(size|material)\s*=\s*((\d+)|(\d*[.]\d+))\s*>|</(size|material)>|<quad\s*((material|size|x|y|width|height)\s*=\s*((\d+)|(\d*[.]\d+))\s*)*/>")]
    private static partial Regex Forbidden();
}
