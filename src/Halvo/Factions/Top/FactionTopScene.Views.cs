using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What is seen in which view, and how one becomes the other.</summary>
public sealed partial class FactionTopScene
{
    const double Stagger = 0.04;

    /// <summary>Where the leader stands.</summary>
    const float AtTop = -151, InMiddle = -36, AtTribute = 251, BesideSeason = -284, Away = -1300;

    readonly List<ShowHideTween> _shown = [];

    DisplayView _displayView = DisplayView.Undefined;
    DisplayView _belowSchedule;
    DisplayView _belowSeasonDetail;
    bool _isChanging;
    int _mapPhaseId;

    public enum DisplayView
    {
        Default = 0,
        BattleList = 1,
        TalkRuby = 2,
        TalkDetail = 3,
        TalkExecutive = 4,
        NewsDetail = 5,
        Map = 6,
        Vote = 7,
        Schedule = 8,
        Conceded = 9,
        Ranking = 10,
        SeasonDetail = 11,
        Locked = 12,
        Undefined = 13,
    }

    public bool isDisplayQuickAnnouncement => _displayView is DisplayView.Default or DisplayView.NewsDetail or DisplayView.SeasonDetail;

    public bool isInBattleList => _displayView == DisplayView.BattleList;

    /// <summary>The player looks at the house itself: he is not on his way, and neither the map nor a chat lies in front.</summary>
    bool IsAtRest => !_isChanging && !sceneManager.isLoading && generalPopupManager.popupCount == 0
        && _displayView is DisplayView.Default or DisplayView.TalkRuby or DisplayView.TalkDetail or DisplayView.TalkExecutive or DisplayView.NewsDetail or DisplayView.Ranking or DisplayView.SeasonDetail
        && !sceneManager.EnumerateActiveScenes().Any(static screen => screen is PopupSceneRoot or FactionNotifyWindow);

    FactionTopViewBase[] Views => [period, offseason, battleList, ranking, seasonDetail, newsDetail];

    FactionTopViewBase HomeView => _currentPhaseData?.termNumber == Season.TermNumber.OffSeason ? offseason : period;

    /// <summary>Everything else goes, what is missing comes.</summary>
    Sequence Go(DisplayView view)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        (_displayView, _isChanging) = (view, true);
        SetupBaseSceneGeneral();
        leader.Silence();
        talkMenu.Select(view - DisplayView.TalkRuby);
        var next = PartsOf(view).ToList();
        var change = new Sequence().Wait(0.01);
        foreach (var part in _shown)
            if (!next.Contains(part)) change.Join(part.Hide());
        ground.Show(view, change);
        var at = change.End;
        var (x, scale) = PlaceOfLeader(view);
        change.Insert(at, leader.WalkTo(x, scale));
        if (talkMenu.parts.Any(part => next.Contains(part) && !_shown.Contains(part))) change.Insert(at, static () => SoundData.Play(SoundData.CommonSe.TalkButtonShow));
        foreach (var (i, part) in next.Where(part => !_shown.Contains(part)).Index()) change.Insert(at + i * Stagger, part.Show());
        _shown.Clear();
        _shown.AddRange(next);
        return change.OnEnd(() =>
        {
            _isChanging = false;
            wait.Dispose();
        }).OnComplete(() => Arrive(view));
    }

    void Arrive(DisplayView view)
    {
        if (IsInLesson && view is DisplayView.Default or DisplayView.BattleList)
        {
            if (view == DisplayView.Default) PointAtBattles();
            else StartRoutine(FactionLesson.Run(ExplainBattles()));
            return;
        }
        if (view == DisplayView.Locked) Welcome();
        if (view == DisplayView.Default && ShowNotices()) return;
        var (key, isSmall) = view switch
        {
            DisplayView.Default => ("faction_top", false),
            DisplayView.TalkRuby => ("faction_talk_ruby", false),
            DisplayView.TalkDetail => ("faction_talk", false),
            DisplayView.TalkExecutive => ("faction_talk_executive", false),
            DisplayView.Ranking => ("ranking_top", true),
            DisplayView.NewsDetail => ("faction_news", true),
            DisplayView.SeasonDetail => ("season_top", true),
            _ => ("", false),
        };
        if (key != "")
        {
            // Whose turn it is may have changed since the last word.
            leader.Choose(GetWarPeriod(DateTimeUtil.Now));
            leader.Speak(key, isSmall);
        }
        if (view == DisplayView.BattleList) battleList.Arrive();
    }

    IEnumerable<ShowHideTween> PartsOf(DisplayView view) => view switch
    {
        DisplayView.Default => [.. talkMenu.parts, .. _currentPhaseData?.termNumber != Season.TermNumber.OffSeason && factionRank.Value != "" ? [rankBadge] : (ShowHideTween[])[], .. HomeView.parts],
        DisplayView.TalkRuby => [.. talkMenu.parts, talkRuby],
        DisplayView.TalkDetail => [.. talkMenu.parts, talkDetail],
        DisplayView.TalkExecutive => [.. talkMenu.parts, talkExecutive],
        DisplayView.BattleList => battleList.parts,
        DisplayView.Ranking => ranking.parts,
        DisplayView.SeasonDetail => seasonDetail.parts,
        DisplayView.NewsDetail => newsDetail.parts,
        _ => [],
    };

    static (float X, float Scale) PlaceOfLeader(DisplayView view) => view switch
    {
        DisplayView.TalkRuby or DisplayView.TalkDetail or DisplayView.TalkExecutive => (InMiddle, 1.08f),
        DisplayView.SeasonDetail => (BesideSeason, 1),
        DisplayView.Conceded => (AtTribute, 1.05f),
        DisplayView.BattleList or DisplayView.Map or DisplayView.Vote => (Away, 1),
        DisplayView.Locked => (0, 1),
        _ => (AtTop, 1),
    };

    /// <summary>As the factions stand now, with the own house in the middle.</summary>
    void SetupMap(FactionTopInfoResponse info)
    {
        if (sceneManager.GetActiveScene<FactionMapViewScene>() is not { } map) return;
        _mapPhaseId = info.phaseId;
        if (map.mapViewManager.isSetuped) map.mapViewManager.Renew(info);
        else map.mapViewManager.Setup(info);
        map.mapViewManager.ShowHome();
    }

    void ResetViews()
    {
        foreach (var part in _shown) part.HideImmediately();
        _shown.Clear();
        _isChanging = false;
        _displayView = DisplayView.Undefined;
        ground.Reset();
    }

    /// <summary>Bar and back button.</summary>
    void SetupBaseSceneGeneral()
    {
        var key = _displayView switch
        {
            DisplayView.BattleList or DisplayView.Map => "FactionMapTopScene",
            DisplayView.Vote => "FactionMapVoteScene",
            DisplayView.Conceded => "FactionConcededScene",
            DisplayView.Ranking => "RankingScene",
            DisplayView.SeasonDetail => "SeasonDetailScene",
            DisplayView.Schedule => "ScheduleScene",
            _ => nameof(FactionTopScene),
        };
        generalHeader.Setup(key, GeneralHeader.DisplayType.Description);
        generalHeader.Setup(factionTopInfoResponse?.userMeritPointRanking, isUpdate: false, showBackButton: true);
        if (key is nameof(FactionTopScene) or "RankingScene") generalHeader.ShowHeaderIcon(GeneralHeader.HeaderIconType.Faction).ShowHeaderTitle(MyUserData.Instance!.GetFactionName() + "本拠地");
        else generalHeader.HideHeaderTitle();
        generalHeader.ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
        if (!IsInLesson && (_displayView != DisplayView.Locked || IsTutorialEnd)) return;
        generalHeader.SetHeaderButtonInteractable(false);
        generalBackButton.HideImmediately();
    }
}
