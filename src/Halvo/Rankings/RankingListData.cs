using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A place in any of the three rankings.</summary>
public sealed record RankingListData(SceneObject itemPrefab, RankingListPopupScene.TabType tabType, long id, string name, int rank, int score, bool isMe) : IResizableScrollListItemData
{
    public UserSymbolSettingData? userSymbol { get; init; }

    public TeamSymbolSettingData? teamSymbol { get; init; }
}
