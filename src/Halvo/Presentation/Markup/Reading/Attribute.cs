using System;

namespace Halvo.Xml;

/// <summary>A part of a text and where a tap on it leads: a web page before a screen.</summary>
public readonly record struct Attribute
{
    public Attribute(int startIndex, string text, string? link = null, string? scene = null, string? sceneParam = null)
    {
        ArgumentNullException.ThrowIfNull(text);
        (this.startIndex, this.text) = (startIndex, text);
        if (!string.IsNullOrEmpty(link)) (linkType, this.link) = (LinkType.Website, link);
        else if (!string.IsNullOrEmpty(scene)) (linkType, this.scene, this.sceneParam) = (LinkType.Scene, scene, sceneParam);
    }

    public enum LinkType
    {
        None = 0,
        Website = 1,
        Scene = 2,
    }

    public LinkType linkType { get; }

    /// <summary>In the text of the item, tags included.</summary>
    public int startIndex { get; }

    public int length => text.Length;

    public string text { get; }

    public string? link { get; }

    public string? scene { get; }

    public string? sceneParam { get; }
}
