namespace Halvo;

/// <summary>One step of a typed line: what it adds, and the tags that must be closed when it is the last one shown.</summary>
public sealed class RitchTextStringItem(string itemString, string endTags)
{
    public string GetString() => itemString;

    public string GetLastString() => itemString + endTags;
}
