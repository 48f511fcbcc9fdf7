/*
 * Reads the attributes of page elements into the values that items take. Value looks an attribute
 * up and gives null if it is missing or the node has none, as with plain text. From that come
 * empty text, null or a default, while Required throws a FormatException, which ends the page in
 * ToRichText.
 */
using System;
using System.Globalization;
using System.Xml;
using Engine;

namespace Halvo.Xml;

public static partial class XMLTransfer
{
    /// <summary>
    /// Empty rather than null when missing; Attribute treats both as no target.
    /// </summary>
    public static string GetLinkAttribute(XmlNode node) => Value(node, "link") ?? "";

    public static string GetSceneNameAttribute(XmlNode node) => Value(node, "scene") ?? "";

    public static string GetSceneParamAttribute(XmlNode node) => Value(node, "scene-param") ?? "";

    /// <summary>
    /// Null when missing or not a whole number, which leaves the size to the widget.
    /// </summary>
    public static int? GetFontSizeAttribute(XmlNode node) =>
        int.TryParse(Value(node, "font-size"), NumberStyles.Integer, CultureInfo.InvariantCulture, out var size) ? size : null;

    public static Color? GetTextBackgroundColor(XmlNode node)
    {
        if (Value(node, "bg-color") is not { } value) return null;
        try
        {
            return Color.Parse(value);
        }
        catch (FormatException)
        {
            // Caught here so that a bad colour costs the background and not the rest of the page.
            Debug.LogError($"色の{value}のhexは間違っている");
            return null;
        }
    }

    /// <summary>
    /// Case counts: "Right" is no match and gives the default.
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

    /// <summary>
    /// Expects the code without its leading character: "ff0000" gives "&lt;color=#ff0000&gt;",
    /// while "#ff0000" has seven characters and gives null.
    /// </summary>
    public static string? GetTextColor(string code) => code.Length is 6 or 8 ? $"<color=#{code}>" : null;

    static string? Value(XmlNode node, string name) => node.Attributes?[name]?.Value;

    static string Required(XmlNode node, string name) => Value(node, name) ?? throw new FormatException($"{node.Name} needs {name}.");

    /// <summary>-1 if it is missing, 0 if it is none.</summary>
    static int Number(XmlNode node, string name) =>
        Value(node, name) is not { } value ? -1 : int.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
