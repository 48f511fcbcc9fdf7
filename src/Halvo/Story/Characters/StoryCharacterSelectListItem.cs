using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>One line of the wall.</summary>
public sealed class StoryCharacterSelectListItem : StoryRow<StoryCharacterSelectListData>
{
    [Layout] public List<StoryCharacterSelectListItemCell> cells { get; private set; } = [];

    public override Vector2 OnUpdateSize() => new(1136, 223.5f);

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].Object.Active = i < data!.stories.Length;
            if (i < data.stories.Length) cells[i].Setup(data.stories[i], dataIndex!.Value * cells.Count + i, data.onClick);
        }
    }
}
