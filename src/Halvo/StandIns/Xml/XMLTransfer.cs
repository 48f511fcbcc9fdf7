using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Xml;
using System.Xml.Linq;

namespace Halvo.Xml;

/// <summary>Reads the pictures of a page only.</summary>
public static class XMLTransfer
{
    public static List<XMLItemBaseParam> ToRichText(string source)
    {
        try
        {
            return XDocument.Parse(source).Root!.Elements("img").Select(image => (XMLItemBaseParam)new XMLImageItemParam
            {
                imageUrl = (string?)image.Attribute("src") ?? "",
                width = Number(image, "width"),
                height = Number(image, "height"),
            }).ToList();
        }
        catch (XmlException)
        {
            return [];
        }
    }

    static float? Number(XElement image, string name) =>
        float.TryParse((string?)image.Attribute(name), CultureInfo.InvariantCulture, out var number) ? number : null;
}

public class XMLItemBaseParam
{
    public enum ItemType { Text = 0, Image = 1, Link = 2 }

    public ItemType itemType { get; init; }
}

public sealed class XMLImageItemParam : XMLItemBaseParam
{
    public XMLImageItemParam() => itemType = ItemType.Image;

    public string imageUrl { get; init; } = "";
    public float? width { get; init; }
    public float? height { get; init; }
}
