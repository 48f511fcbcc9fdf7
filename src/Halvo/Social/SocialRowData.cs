using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Somebody and his words: a post, a mail, a friend, a team.</summary>
/// <param name="itemPrefab">The list puts in its own.</param>
/// <param name="name">Whose words they are.</param>
/// <param name="words">As long as they like.</param>
public sealed record SocialRowData(SceneObject itemPrefab, string name, string words) : IResizableScrollListItemData
{
    public long id { get; init; }

    public UserSymbolSettingData? user { get; init; }

    public TeamSymbolSettingData? team { get; init; }

    /// <summary>Somebody of the story.</summary>
    public NpcData? npc { get; init; }

    /// <summary>At the upper right: when it was, or how many they are.</summary>
    public string note { get; init; } = "";

    public bool isOwn { get; init; }

    public bool isNew { get; init; }

    public Action? onClick { get; init; }

    public Answer? yes { get; init; }

    public Answer? no { get; init; }

    /// <summary>A button of the row.</summary>
    public sealed record Answer(string text, Action give);
}
