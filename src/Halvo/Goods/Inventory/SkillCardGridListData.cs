/*
 * Ties one line of cards, the last perhaps shorter, to the scene object of the prefab that shows
 * it.
 */
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>A row of cards.</summary>
public sealed class SkillCardGridListData(SkillCardGridListItem itemPrefab, IReadOnlyList<SkillCardListItemParam> items) : IResizableScrollListItemData
{
    public SceneObject itemPrefab { get; } = itemPrefab.Object;

    public IReadOnlyList<SkillCardListItemParam> items { get; } = items;
}
