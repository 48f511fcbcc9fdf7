/*
 * Holds a picture of a page, its size if stated, and its target.
 */
namespace Halvo.Xml;

/// <param name="imageUrl">Below the address of the news pictures.</param>
public sealed class XMLImageItemParam(string imageUrl, float width, float height, string? linkUrl, string? sceneName, string? sceneParam, XMLTransfer.Align align)
    : XMLItemBaseParam(ItemType.Image, align, sceneName, sceneParam, linkUrl)
{
    public string imageUrl { get; } = imageUrl;

    /// <summary>
    /// The page reader passes -1 for a missing attribute and 0 for an unreadable one; both become
    /// null.
    /// </summary>
    public float? width { get; } = width > 0 ? width : null;

    public float? height { get; } = height > 0 ? height : null;
}
