using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What is seen in which view, and how one becomes the other.</summary>
public sealed partial class FactionTopScene
{
    const double Stagger = 0.04, FadeSeconds = 0.2;

    /// <summary>Where the leader stands.</summary>
    const float AtTop = -151, InMiddle = -36, AtTribute = 251, BesideSeason = -284, Away = -1300;

    readonly List<ShowHideTween> _shown = [];

    [Layout] FactionTopTalkButton[] talkButtons = [];
    [Layout] ShowHideTween rankBadge = null!;
    [Layout] ShowHideTween talkRuby = null!;
    [Layout] ShowHideTween talkDetail = null!;
    [Layout] ShowHideTween talkExecutive = null!;
    [Layout] FactionTopViewPeriod period = null!;
    [Layout] FactionTopViewOffseason offseason = null!;
    [Layout] public FactionTopViewBattleList battleList { get; private set; } = null!;
    [Layout] FactionTopViewRanking ranking = null!;
    [Layout] FactionTopViewSeasonDetail seasonDetail = null!;
    [Layout] FactionTopViewNewsDetail newsDetail = null!;

    DisplayView _displayView = DisplayView.Undefined;
    DisplayView _belowSchedule;
    DisplayView _belowSeasonDetail;
    Vector2[]? _talkPlaces;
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

    FactionTopViewBase[] Views => [period, offseason, battleList, ranking, seasonDetail, newsDetail];

    FactionTopViewBase HomeView => _currentPhaseData?.termNumber == Season.TermNumber.OffSeason ? offseason : period;

    /// <summary>Everything else goes, what is missing comes.</summary>
    Sequence Go(DisplayView view)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        (_displayView, _isChanging) = (view, true);
        SetupBaseSceneGeneral();
        leader.Silence();
        foreach (var (i, button) in talkButtons.Index()) button.SetSelect((int)view == (int)DisplayView.TalkRuby + i);
        var next = PartsOf(view).ToList();
        var change = new Sequence().Wait(0.01);
        foreach (var part in _shown)
            if (!next.Contains(part)) change.Join(part.Hide());
        ShowGround(view, change);
        var at = change.End;
        var (x, scale) = PlaceOfLeader(view);
        change.Insert(at, leader.WalkTo(x, scale));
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
        DisplayView.Default => [.. Talk, .. _currentPhaseData?.termNumber != Season.TermNumber.OffSeason && factionRank.Value != "" ? [rankBadge] : (ShowHideTween[])[], .. HomeView.parts],
        DisplayView.TalkRuby => [.. Talk, talkRuby],
        DisplayView.TalkDetail => [.. Talk, talkDetail],
        DisplayView.TalkExecutive => [.. Talk, talkExecutive],
        DisplayView.BattleList => battleList.parts,
        DisplayView.Ranking => ranking.parts,
        DisplayView.SeasonDetail => seasonDetail.parts,
        DisplayView.NewsDetail => newsDetail.parts,
        _ => [],
    };

    /// <summary>Those above a missing one move down to the others.</summary>
    void ShowTalkButtons(bool isExecutive)
    {
        _talkPlaces ??= [.. talkButtons.Select(static button => button.Rect.AnchoredPosition)];
        talkButtons[(int)DisplayView.TalkExecutive - (int)DisplayView.TalkRuby].Object.Active = isExecutive;
        var place = _talkPlaces.Length;
        foreach (var button in talkButtons.Reverse())
            if (button.Object.Active) button.Rect.AnchoredPosition = _talkPlaces[--place];
    }

    IEnumerable<ShowHideTween> Talk => talkButtons.Where(static button => button.Object.Active).Select(static button => button.showHide);

    static (float X, float Scale) PlaceOfLeader(DisplayView view) => view switch
    {
        DisplayView.TalkRuby or DisplayView.TalkDetail or DisplayView.TalkExecutive => (InMiddle, 1.08f),
        DisplayView.SeasonDetail => (BesideSeason, 1),
        DisplayView.Conceded => (AtTribute, 1.05f),
        DisplayView.BattleList or DisplayView.Map or DisplayView.Vote => (Away, 1),
        DisplayView.Locked => (0, 1),
        _ => (AtTop, 1),
    };

    /// <summary>Battles and map stand on the map of the war, everything else in the house.</summary>
    void ShowGround(DisplayView view, Sequence change)
    {
        var map = sceneManager.GetActiveScene<FactionMapViewScene>();
        var isOutside = view is DisplayView.BattleList or DisplayView.Map or DisplayView.Vote;
        battleShade.Active = view == DisplayView.BattleList;
        if (isOutside)
        {
            if (view == DisplayView.BattleList) map?.ToStillMap();
            if (house.Active) change.Append(background.FadeTo(0, FadeSeconds)).Call(() => house.Active = false);
            return;
        }
        if (house.Active) return;
        house.Active = true;
        change.Append(background.FadeTo(1, FadeSeconds)).Call(() => map?.ToHidden());
    }

    /// <summary>As the factions stand now, with the own house in the middle.</summary>
    void SetupMap(FactionTopInfoResponse info)
    {
        if (sceneManager.GetActiveScene<FactionMapViewScene>() is not { } map) return;
        _mapPhaseId = info.phaseId;
        if (map.mapViewManager.isSetuped) map.mapViewManager.Renew(info);
        else map.mapViewManager.Setup(info);
        var own = MyUserData.Instance!.user.factionId;
        if (info.seasonSpots.Find(spot => spot.ownerFactionId == own && spot.spotData?.spotType == Spot.SpotType.Home) is { } home)
            map.mapViewManager.SetScrollPosition(home.spotId, 0, 0, withinViewport: true).Finish();
    }

    void ResetViews()
    {
        foreach (var part in _shown) part.HideImmediately();
        _shown.Clear();
        _isChanging = false;
        _displayView = DisplayView.Undefined;
        house.Active = true;
        battleShade.Active = false;
        background.Color = Color.White;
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
