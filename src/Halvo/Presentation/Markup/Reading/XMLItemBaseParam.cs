namespace Halvo.Xml;

/// <summary>What one part of a page shows, and where a tap on it leads.</summary>
public abstract class XMLItemBaseParam(XMLItemBaseParam.ItemType itemType, XMLTransfer.Align align, string? sceneName, string? sceneParam, string? linkUrl)
{
    public enum ItemType
    {
        Text = 0,
        Image = 1,
        Link = 2,
    }

    public ItemType itemType { get; } = itemType;

    public XMLTransfer.Align align { get; } = align;

    public string? sceneName { get; } = sceneName;

    public string? sceneParam { get; } = sceneParam;

    public string? linkUrl { get; } = linkUrl;
}
