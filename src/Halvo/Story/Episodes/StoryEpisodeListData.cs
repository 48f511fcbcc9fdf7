using System;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>An episode of any kind as a row of its list.</summary>
/// <param name="lockMessage">What opens it; only read while it is closed.</param>
/// <param name="load">Its picture, for the object that shows it.</param>
/// <param name="term">How long it can be played; null for ever.</param>
public sealed record StoryEpisodeListData(
    SceneObject itemPrefab, int id, string title, string subTitle, int cleared, int total, bool isPlayable, bool isCleared, bool isNew, string lockMessage,
    Func<SceneObject, CancellationToken, Operation<Asset<Sprite>>?> load, Term? term, Action<StoryEpisodeListData> onClick) : IResizableScrollListItemData
{
    /// <summary>The hero whose story it is; without one the row shows its picture as it is.</summary>
    public CharacterMasterData? hero { get; init; }
}
