using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Everybody who could go along.</summary>
public sealed class BattleMatchingMemberList : ResizableScrollList<BattleMatchingMemberListData>
{
    [Layout] BattleMatchingMemberListItem itemTemplate = null!;

    /// <summary>Favourites first.</summary>
    public void Setup()
    {
        ClearData();
        Append(MyUserData.Instance!.characters
            .OrderByDescending(static character => character.isFavorite).ThenBy(static character => MyUserData.DeckLegalCheck(character) != null).ThenBy(static character => character.characterMaster!.storySortOrder)
            .Select(character => new BattleMatchingMemberListData(itemTemplate.Object, character)));
    }
}

public sealed class BattleMatchingMemberListData(SceneObject itemPrefab, CharacterLargeData chara) : IResizableScrollListItemData
{
    public SceneObject itemPrefab { get; } = itemPrefab;

    public CharacterLargeData chara { get; } = chara;

    /// <summary>From 1 on; 0 stays at home.</summary>
    public int pickIndex { get; set; }
}
