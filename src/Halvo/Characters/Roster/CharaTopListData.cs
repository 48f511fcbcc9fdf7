using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class CharaTopListData(SceneObject itemPrefab, CharacterLargeData chara, CharaTopList.Mode mode) : IResizableScrollListItemData
{
    public SceneObject itemPrefab { get; } = itemPrefab;

    public CharacterLargeData chara { get; } = chara;

    public CharaTopList.Mode mode { get; set; } = mode;
}
