using System;
using System.Globalization;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Where the player and his team stand.</summary>
public sealed class FactionTopViewRanking : FactionTopViewBase
{
    [Layout] FactionTopRankingRow weekly = null!;
    [Layout] FactionTopRankingRow merit = null!;
    [Layout] FactionTopRankingRow teamMerit = null!;

    protected override void SetupUI()
    {
        weekly.SetWays(() => OpenList(RankingListPopupScene.TabType.Weekly, info.weeklyScoreRanking?.rank), () => WeeklyRewardPopupScene.Open(sceneManager));
        merit.SetWays(() => OpenList(RankingListPopupScene.TabType.Merit, info.userMeritPointRanking?.rank), OpenMeritReward);
        teamMerit.SetWays(() => OpenList(RankingListPopupScene.TabType.TeamMerit, info.teamMeritPointRanking?.rank), null);
        var season = $"シーズン{info.season.number}";
        weekly.Setup(string.Format(CultureInfo.InvariantCulture, "{0:M/d HH:mm}～{1:M/d HH:mm}", info.weekStartAt, info.weekEndAt), info.weeklyScoreRanking?.rank ?? 0,
            info.weeklyScoreRanking is { } week ? $"獲得スコア：{week.score}" : "週間ランキングはまだありません");
        merit.Setup(IsCounting(info.season.id, currentPhaseData, DateTimeUtil.Now) ? season + " 集計中" : season, info.userMeritPointRanking?.rank ?? 0, info.userMeritPointRanking is { } own ? $"獲得貢献度：{own.meritPoint}pt" : "貢献度ランキングはまだありません");
        teamMerit.Setup(season, info.teamMeritPointRanking?.rank ?? 0, info.teamMeritPointRanking is { } team ? $"獲得貢献度：{team.meritPoint}pt"
            : MyUserData.Instance!.team != null ? "チーム貢献度ランキングはまだありません" : "チーム未所属です");
        teamMerit.ShowEmblem(MyUserData.Instance!.team?.teamSymbolSettingData);
    }

    /// <summary>After a season the places are not final before the next morning.</summary>
    static bool IsCounting(int seasonId, PhaseData phase, DateTime now) =>
        seasonId >= 2 && phase.termNumber == Season.TermNumber.OffSeason && now < phase.startAt.Date.AddHours(PhaseData.RANKING_UPDATE_HOUR).AddMinutes(5);

    void OpenList(RankingListPopupScene.TabType tab, int? rank) =>
        RankingListPopupScene.Open(sceneManager, rank != null ? RankingListPopupScene.ListType.Around : RankingListPopupScene.ListType.Top, tab, rank ?? 1, info);

    void OpenMeritReward() => MeritRewardPopupScene.Open(sceneManager, info.factionRankings, info.season.id);
}

/// <summary>One of the three; without a place only its sentence shows.</summary>
public sealed class FactionTopRankingRow : BaseScript
{
    [Layout] Text termText = null!;
    [Layout] Text rankText = null!;
    [Layout] Text scoreText = null!;
    [Layout] SceneObject rewardButton = null!;
    [Layout] SceneObject symbolRoot = null!;

    Symbol? _symbol;
    Action? _onList;
    Action? _onReward;

    /// <param name="onReward">Teams are paid with their members.</param>
    public void SetWays(Action onList, Action? onReward)
    {
        (_onList, _onReward) = (onList, onReward);
        rewardButton.Active = onReward != null;
    }

    public void Setup(string term, int rank, string score) =>
        (termText.Value, scoreText.Value, rankText.Value) = (term, score, rank < 1 ? "" : $"{rank:#,0}<size=30>位</size>");

    /// <param name="emblem">Null for those without a team.</param>
    public void ShowEmblem(TeamSymbolSettingData? emblem)
    {
        _symbol ??= Symbol.Create(symbolRoot);
        if (emblem != null) _symbol.Setup(emblem);
        else _symbol.SetupTeamEmpty();
    }

    [Layout] void OnClickList() => _onList?.Invoke();

    [Layout] void OnClickReward() => _onReward?.Invoke();
}
