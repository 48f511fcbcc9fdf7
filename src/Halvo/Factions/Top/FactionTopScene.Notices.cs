using System.Collections.Generic;
using System.Linq;
using Ardun.ServiceModel;
using Ardun.Util;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>What the player is told when he comes home: each result and each beginning once.</summary>
public sealed partial class FactionTopScene
{
    const int MostLines = 5;

    /// <summary>The first visit tells nothing: nobody missed what was before.</summary>
    void ShowNotices()
    {
        if (factionTopInfoResponse is not { } info || _currentPhaseData is not { } current) return;
        var ended = info.phases.Find(phase => phase.phaseNumber + 1 == current.phaseNumber && phase.isClosedPhaseWar);
        var marks = FactionNoticeMarks.Of(info.season.id, current.termNumber, ended, DateTimeUtil.Now);
        if (MyUserData.LoadFirstViewSeason() == 0)
        {
            marks.Save();
            MyUserData.SaveFirstViewSeason(info.season.id);
            return;
        }
        // Last week's place may be known only later in the week.
        if (info.weeklyScoreRankingOfLastWeek == null) marks = marks with { week = 0 };
        var due = marks.Since(FactionNoticeMarks.Load());
        if (due == default) return;
        if (due.phase == 0)
        {
            Tell(null);
            return;
        }
        var fetch = Services.Get<SeasonService>().Schedule(ended!.id, ct);
        fetch.OnCompleted(_ => Tell(fetch.Success ? fetch.Result : null));

        void Tell(SeasonScheduleResponse? results)
        {
            if (_displayView != DisplayView.Default) return;
            marks.Save();
            Play(Notices(info, current, ended, results, due).ToList(), 0);
        }
    }

    static void Play(List<FactionNoticePopup.Notice> notices, int next)
    {
        if (next < notices.Count) FactionNoticePopup.Open(notices[next], () => Play(notices, next + 1));
    }

    /// <summary>Results first, beginnings last.</summary>
    static IEnumerable<FactionNoticePopup.Notice> Notices(FactionTopInfoResponse info, PhaseData current, PhaseData? ended, SeasonScheduleResponse? results, FactionNoticeMarks due)
    {
        var own = MyUserData.Instance!.user.factionId;
        if (due.week != 0 && info.weeklyScoreRankingOfLastWeek is { } week)
            yield return new("週間ランキング", $"先週は{week.rank:#,0}位！", [new(own, "獲得スコア", $"{week.score:#,0}")]);
        if (ended != null && results != null)
        {
            var wars = results.phaseWars.Where(war => war is { spot.spotData: not null, winFactionId: not null } && war.entries.Exists(entry => entry.factionId == own)).ToList();
            var wins = wars.Count(war => war.winFactionId == own);
            if (wars.Count > 0)
                yield return new($"フェーズ{ended.phaseNumber} 終了", $"{wins}勝{wars.Count - wins}敗", wars.Take(MostLines).Select(war => new FactionNoticePopup.Line(war.winFactionId!.Value, war.spot.spotData!.name, war.winFactionId == own ? "勝利！" : "敗北")));
            if (ended.termNumber != current.termNumber && results.fixedFactionRankings is { Count: > 0 } places)
                yield return new(NameOf(ended.termNumber) + "フェーズ終了", "ここまでの順位", Places(places));
        }
        if (due.season != 0 && info.factionRankings is { Count: > 0 } last)
            yield return new($"シーズン{info.season.number} 終了", $"優勝は{FactionData.GetName(last.MinBy(static row => row.rank)!.factionId)}！", Places(last));
        if (due.term != 0)
            yield return new(NameOf(current.termNumber) + "フェーズ開始", current.termNumber == Season.TermNumber.Suppression ? "拠点を広げて、旗を増やそう！" : "奪われた拠点を取り返そう！", Places(info.factionRankings ?? []));
    }

    static IEnumerable<FactionNoticePopup.Line> Places(List<FactionRankData> rows) =>
        rows.OrderBy(static row => row.rank).Take(MostLines).Select(static row => new FactionNoticePopup.Line(row.factionId, $"{row.rank}位 {FactionData.GetName(row.factionId)}", $"支配度 {row.totalFlagCount:#,0}"));

    static string NameOf(Season.TermNumber term) => term == Season.TermNumber.Suppression ? "制圧" : "奪還";
}
