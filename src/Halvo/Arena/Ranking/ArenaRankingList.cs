using System;
using System.Collections.Generic;
using System.Globalization;
using System.Numerics;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

public sealed class ArenaRankingList : ResizableScrollList<ArenaUserRankingListData>
{
    [Layout] ArenaRankingListItem itemTemplate = null!;

    public Arena.RankingSeasonType seasonType { get; set; } = Arena.RankingSeasonType.Current;

    /// <param name="onFetchComplete">Nothing after a failure.</param>
    public void Fetch(bool isAround, long? upperThan, long? lowerThan, int? targetRank, Action<List<ArenaUserRankingListData>?> onFetchComplete)
    {
        var arena = Services.Get<ArenaService>();
        var fetch = isAround ? arena.RankingAroundSelf(seasonType) : arena.RankingTop(upperThan, lowerThan, targetRank, seasonType);
        fetch.OnCompleted(_ =>
        {
            if (!isDestroiedObject) onFetchComplete(fetch.Success ? fetch.Result.arenaRankingList.ConvertAll(row => new ArenaUserRankingListData(itemTemplate.Object, row)) : null);
        });
    }
}

public sealed record ArenaUserRankingListData(SceneObject itemPrefab, ArenaRankingListData user) : IResizableScrollListItemData
{
    public bool isMe => user.userId == MyUserData.Instance!.user.id;
}

/// <summary>Who stands where. Gold, silver and bronze for the first three, yellow for the player.</summary>
public sealed class ArenaRankingListItem : ResizableScrollListItem<ArenaUserRankingListData>
{
    [Layout] Image background = null!;

    /// <summary>Others, the player.</summary>
    [Layout] Sprite[] backgroundSprites = [];

    [Layout] Image medal = null!;
    [Layout] Sprite[] medalSprites = [];
    [Layout] SceneObject crown = null!;
    [Layout] Text place = null!;
    [Layout] SceneObject symbolRoot = null!;
    [Layout] Text userName = null!;
    [Layout] Text score = null!;

    Symbol? _symbol;

    public override Vector2 OnUpdateSize() => new(818, 94);

    [Layout] void OnClickListItem() => sceneManager.GetScene<ArenaRankingPopupScene>()!.OpenProfile(data!.user.userId);

    protected internal override void OnDidUpdateData()
    {
        if (data is not { user: var user } row) return;
        background.Sprite = backgroundSprites[row.isMe ? 1 : 0];
        medal.Sprite = medalSprites[Math.Min(user.rank, medalSprites.Length) - 1];
        crown.Active = user.rank == 1;
        place.Value = user.rank.ToString("#,0", CultureInfo.InvariantCulture);
        place.Size = user.rank < 10 ? 56 : user.rank < 100 ? 44 : 34;
        (_symbol ??= Symbol.Create(symbolRoot)).Setup(user.userSymbolSettingData);
        userName.Value = user.userName;
        userName.Color = row.isMe ? HouseColours.Ink : HouseColours.Paper;
        score.Value = user.score.ToString("#,0", CultureInfo.InvariantCulture) + "pt";
        score.Color = row.isMe ? HouseColours.Red : HouseColours.Yellow;
    }
}
