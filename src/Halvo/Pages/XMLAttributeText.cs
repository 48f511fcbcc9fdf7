using System;
using System.Collections.Generic;

namespace Halvo.Xml;

/// <summary>The text of a page's part, with the targets of its spans.</summary>
public sealed class XMLAttributeText : AttributeTextBase
{
    readonly List<(Attribute Attribute, Action<Attribute> OnClick)> spans = [];

    public void SetClickable(Attribute attribute, Action<Attribute> onClick) => spans.Add((attribute, onClick));

    public override void RemoveClickable()
    {
        base.RemoveClickable();
        spans.Clear();
    }

    protected override void RegisterClickable()
    {
        foreach (var (attribute, onClick) in spans) RegisterClickable(attribute, onClick);
    }
}
