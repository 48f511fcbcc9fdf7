using System;
using System.Collections.Generic;
using Ardun;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;
using ListType = Halvo.RankingListPopupScene.ListType;
using TabType = Halvo.RankingListPopupScene.TabType;

namespace Halvo;

/// <summary>Fetches rankings page by page and makes them all look alike.</summary>
public sealed class RankingList : ResizableScrollList<RankingListData>
{
    [Layout] RankingListItem itemTemplate = null!;

    [Layout] public SceneObject noDataRoot { get; private set; } = null!;

    static RankingService Service => Services.Get<RankingService>();

    /// <param name="tabType">Which ranking.</param>
    /// <param name="listType">Which part of it.</param>
    /// <param name="upperThan">Only the page just above this one.</param>
    /// <param name="lowerThan">Only the page just below this one.</param>
    /// <param name="targetRank">Where to begin.</param>
    /// <param name="onFetchComplete">Gets null after a failure, which the player has read already.</param>
    public void GetList(TabType tabType, ListType listType, long? upperThan, long? lowerThan, int? targetRank, Action<List<RankingListData>?> onFetchComplete)
    {
        switch (tabType)
        {
            case TabType.Weekly:
                Take(listType switch
                {
                    ListType.Around => Service.WeeklyScoreRankingAroundSelf(),
                    ListType.Friend => Service.WeeklyScoreRankingFriend(upperThan, lowerThan),
                    _ => Service.WeeklyScoreRankingTop(upperThan, lowerThan, targetRank),
                }, answer => answer.weeklyScoreRankingList.ConvertAll(row => Player(tabType, row.userId, row.userName, row.rank, row.score, row.userSymbolSettingData)));
                break;
            case TabType.Merit:
                Take(listType switch
                {
                    ListType.Around => Service.UserMeritPointRankingAroundSelf(),
                    ListType.Friend => Service.UserMeritPointRankingFriend(upperThan, lowerThan),
                    _ => Service.UserMeritPointRankingTop(upperThan, lowerThan, targetRank),
                }, answer => answer.userMeritPointRankingList.ConvertAll(row => Player(tabType, row.userId, row.userName, row.rank, row.meritPoint, row.userSymbolSettingData)));
                break;
            case TabType.TeamMerit:
                var ownTeam = MyUserData.Instance!.team?.id;
                Take(listType == ListType.Around && ownTeam != null ? Service.TeamMeritPointRankingAroundMyTeam() : Service.TeamMeritPointRankingTop(upperThan, lowerThan, targetRank),
                    answer => answer.teamMeritPointRankingList.ConvertAll(row =>
                        new RankingListData(itemTemplate.Object, tabType, row.teamId ?? 0, row.teamName, row.rank, row.meritPoint, row.teamId != null && row.teamId == ownTeam) { teamSymbol = row.teamSymbolSettingData }));
                break;
        }

        void Take<T>(Operation<T> call, Func<T, List<RankingListData>> read) => call.OnCompleted(_ =>
        {
            if (!this.IsGone()) onFetchComplete(call.Success ? read(call.Result) : null);
        });
    }

    /// <summary>Away from the own place it goes on through the whole ranking.</summary>
    public void AppendList(TabType tabType, ListType listType, long? headId, long? tailId, Action<List<RankingListData>?> onComplete) =>
        GetList(tabType, listType == ListType.Around ? ListType.Top : listType, headId, tailId, null, onComplete);

    RankingListData Player(TabType tabType, long id, string name, int rank, int score, UserSymbolSettingData symbol) =>
        new(itemTemplate.Object, tabType, id, name, rank, score, id == MyUserData.Instance!.user.id) { userSymbol = symbol };
}
