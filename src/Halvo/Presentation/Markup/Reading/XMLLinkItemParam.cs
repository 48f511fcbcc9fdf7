using System.Collections.Generic;

namespace Halvo.Xml;

/// <summary>One or two rows, each with an arrow that points at it.</summary>
public sealed class XMLLinkItemParam(List<XMLTextItemParam> paramList) : XMLItemBaseParam(ItemType.Link, XMLTransfer.Align.Left, null, null, null)
{
    public List<XMLTextItemParam> paramList { get; } = paramList;
}
