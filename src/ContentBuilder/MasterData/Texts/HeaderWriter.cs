using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Xml;
using System.Xml.Linq;
using Halvo.Models.Data;

namespace Halvo.ContentBuilder;

/// <summary>Title and line of the bar at the top: each screen says its own in the root element of its layout.</summary>
public static class HeaderWriter
{
    public static void Write(Draft draft, IEnumerable<(string File, string Name)> layouts)
    {
        var rows = draft.Document.headerContents;
        var found = layouts.Select(layout => (layout.Name, Text: File.ReadAllText(layout.File))).Where(layout => layout.Text.Contains(" headerTitle="));
        foreach (var (name, text) in found.OrderBy(layout => layout.Name, System.StringComparer.Ordinal))
            foreach (var element in Elements(text))
            {
                var key = (string?)element.Attribute("key") ?? element.Name.LocalName;
                if (rows.Exists(row => row.contentKey == key))
                    draft.Faults.Add($"layouts/{name}:{((IXmlLineInfo)element).LineNumber}: \"{key}\" has its header already");
                rows.Add(new HeaderContentMinimumData
                {
                    id = rows.Count + 1,
                    contentKey = key,
                    title = (string?)element.Attribute("headerTitle") ?? "",
                    description = (string?)element.Attribute("headerLine") ?? "",
                });
            }
    }

    /// <summary>A broken layout is reported where all are read.</summary>
    static IEnumerable<XElement> Elements(string text)
    {
        try
        {
            var root = XDocument.Parse(text, LoadOptions.SetLineInfo).Root!;
            return root.Elements("Item.headers").Prepend(root).Where(element => element.Attribute("headerTitle") != null);
        }
        catch (XmlException)
        {
            return [];
        }
    }
}
