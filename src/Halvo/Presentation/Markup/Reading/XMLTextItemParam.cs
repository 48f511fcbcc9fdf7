/*
 * Holds one text of a page in either of two forms. Made from spans, it joins their texts and
 * leaves its own target null, because each span carries one; made from a single string, it has one
 * target for the whole.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo.Xml;

public sealed class XMLTextItemParam : XMLItemBaseParam
{
    /// <summary>A text of spans, each with a target of its own.</summary>
    public XMLTextItemParam(IReadOnlyList<Attribute> attributes, int? fontSize, XMLTransfer.Align align, Color? bgColor = null) : base(ItemType.Text, align, null, null, null) =>
        (text, this.fontSize, this.bgColor, this.attributes) = (string.Concat(attributes.Select(span => span.text)), fontSize, bgColor ?? default, attributes);

    public XMLTextItemParam(string text, int? fontSize, string? linkUrl = null, string? sceneName = null, string? sceneParam = null,
        XMLTransfer.Align align = XMLTransfer.Align.Left, Color? bgColor = null) : base(ItemType.Text, align, sceneName, sceneParam, linkUrl) =>
        (this.text, this.fontSize, this.bgColor) = (text, fontSize, bgColor ?? default);

    public string text { get; }

    /// <summary>Null leaves it to the widget.</summary>
    public int? fontSize { get; }

    /// <summary>
    /// The default colour when none was given.
    /// </summary>
    public Color bgColor { get; }

    /// <summary>
    /// Null in the single-string form, where the target is in the base properties.
    /// </summary>
    public IReadOnlyList<Attribute>? attributes { get; }
}
