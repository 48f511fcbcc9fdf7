using System;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What can be tapped, the screens that open on top, and the way back.</summary>
public sealed partial class FactionTopScene
{
    public bool CharaLevelRequireCheck()
    {
        if (!IsCharaLevelAchieved) PopupUtil.ShowAlert("抗争", "抗争参戦", $"いずれかのキャラクターをレベル{MasterData.Constant.PHASE_WAR_JOINABLE_CHARACTER_LEVEL}まで上げてください");
        return IsCharaLevelAchieved;
    }

    public void OpenNews(UnionNewsListData news, System.Collections.Generic.IReadOnlyList<UnionNewsListData> all)
    {
        newsDetail.Select(news, all);
        Go(DisplayView.NewsDetail);
    }

    public void OpenOrderBoard() => OpenSns(SNSType.FactionCommandChat, factionTopInfoResponse?.factionCommandChatId);

    public void OpenBattleList()
    {
        if (IsInLesson) guide.SpotlightHideImmediately();
        if (GetWarPeriod(DateTimeUtil.Now) == WarPeriod.InPeriod && CharaLevelRequireCheck()) Go(DisplayView.BattleList);
    }

    /// <summary>What the player earns by giving counts everywhere at once; all else is fetched on the way back.</summary>
    public void Credit(UserMeritPointRankingData merit)
    {
        isDirty = true;
        if (factionTopInfoResponse is { } info) info.userMeritPointRanking = merit;
        generalHeader.Setup(merit, isUpdate: true, showBackButton: true);
    }

    /// <summary>Into a room, with the two sides in between if they are given.</summary>
    public void LeaveFor<T>(FactionBattleStartWindow.Param? versus, object param) where T : SceneRoot
    {
        if (versus == null || sceneManager.GetActiveScene<FactionBattleStartWindow>() is not { } window)
        {
            sceneManager.ChangeScene<T>(param);
            return;
        }
        _leaving.Enable(ShieldObject.Type.Clear);
        window.Show(versus, () =>
        {
            _leaving.Dispose();
            sceneManager.ChangeScene<T>(param, ignoreRemoveList: [typeof(FactionBattleStartWindow)]);
            window.Part();
        });
    }

    /// <summary>Whoever comes back from the help finds the view that he has left.</summary>
    public void OpenHelp(int category)
    {
        sceneManager.RemoveLastHistory();
        sceneManager.AddLastHistory(typeof(FactionTopScene), new Param(_displayView, null, ""));
        sceneManager.ChangeScene<HelpTopScene>(new HelpTopScene.Param(category, HelpTopScene.FromSceneType.Default, ""));
    }

    /// <summary>A way from the map that does not lead back to it.</summary>
    public void MapToVote()
    {
        sceneManager.RemoveScene<FactionMapTopScene>();
        Renew(() => Go(DisplayView.TalkExecutive).OnComplete(OnClickVoteButton));
    }

    /// <summary>The war has gone on without the player: back to the talk, with everything as it is now.</summary>
    public void LeaveOutdated<T>() where T : SceneRoot, IFactionTopTalkChild
    {
        if (sceneManager.GetActiveScene<T>() == null) return;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Fetch(() =>
        {
            wait.Dispose();
            CloseChild<T>(DisplayView.TalkRuby);
        });
    }

    /// <summary>Over everything; the way back leads to what was there.</summary>
    public void OpenSchedule()
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<ScheduleScene>(() =>
        {
            wait.Dispose();
            if (sceneManager.isCanceledLoading || sceneManager.GetActiveScene<ScheduleScene>() is not { } schedule) return;
            (_belowSchedule, _displayView) = (_displayView, DisplayView.Schedule);
            SetupBaseSceneGeneral();
            schedule.Show();
        }, IsOutlived ? null : factionTopInfoResponse);
    }

    public void ScheduleToSeasonDetail() => CloseSchedule(() =>
    {
        if (_displayView == DisplayView.SeasonDetail) return;
        if (sceneManager.GetActiveScene<FactionMapTopScene>() is not { } map)
        {
            OpenSeasonDetail(DisplayView.Schedule);
            return;
        }
        map.BackButton(() => Renew(() =>
        {
            sceneManager.RemoveScene<FactionMapTopScene>();
            OpenSeasonDetail(DisplayView.Schedule);
        }));
    });

    void Enter()
    {
        if (!IsTutorialEnd)
        {
            Go(DisplayView.Locked);
            return;
        }
        var wanted = _wanted;
        _param.UpdateDisplayView(DisplayView.Default);
        if (wanted == DisplayView.BattleList && !(GetWarPeriod(DateTimeUtil.Now) == WarPeriod.InPeriod && CharaLevelRequireCheck())) wanted = DisplayView.Default;
        switch (wanted)
        {
            case DisplayView.Map: Go(DisplayView.TalkRuby).OnComplete(OnClickMapButton); break;
            case DisplayView.Conceded: Go(DisplayView.TalkRuby).OnComplete(OnClickDevote); break;
            case DisplayView.Vote: Go(DisplayView.TalkExecutive).OnComplete(OnClickVoteButton); break;
            case DisplayView.SeasonDetail: OnClickSeasonDetail(); break;
            case DisplayView.NewsDetail or DisplayView.Schedule or DisplayView.Locked or DisplayView.Undefined: Go(DisplayView.Default); break;
            default: Go(wanted); break;
        }
    }

    [Layout] void OnClickTalkRubyButton() => Go(DisplayView.TalkRuby);

    [Layout] void OnClickTalkDetailButton() => Go(DisplayView.TalkDetail);

    [Layout] void OnClickTalkExecutiveButton() => Go(DisplayView.TalkExecutive);

    [Layout] void OnClickFactionChatButton() => OpenSns(SNSType.FactionChat, null);

    [Layout] void OnClickSnsButton() => OpenSns(SNSType.FactionExecutiveChat, null);

    [Layout] void OnClickScoreRanking() => Go(DisplayView.Ranking);

    [Layout] void OnClickSeasonDetail() => OpenSeasonDetail(_displayView == DisplayView.TalkDetail ? DisplayView.TalkDetail : DisplayView.Default);

    /// <param name="from">Where the way back leads.</param>
    void OpenSeasonDetail(DisplayView from)
    {
        _belowSeasonDetail = from;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        seasonDetail.Fetch(() =>
        {
            wait.Dispose();
            Go(DisplayView.SeasonDetail);
        });
    }

    [Layout] void OnClickMapButton() => Renew(() => OpenChild<FactionMapTopScene>(DisplayView.Map, new FactionMapTopSceneParam(factionTopInfoResponse!)));

    [Layout] void OnClickVoteButton() => Renew(() => OpenChild<FactionMapVoteScene>(DisplayView.Vote, new FactionVoteSceneParam(factionTopInfoResponse!)));

    [Layout] void OnClickDevote() => OpenChild<FactionConcededScene>(DisplayView.Conceded, null);

    void OpenSns(SNSType type, long? startupSelectedId)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        SNSWindow.Open(new SNSWindowParam(type, () => Renew(static () => { }), true, true, startupSelectedId, true, "", ""), wait.Dispose);
    }

    /// <summary>The view changes only when the screen is there: one that could not open leaves everything as it was.</summary>
    void OpenChild<T>(DisplayView view, object? param) where T : SceneRoot, IFactionTopTalkChild
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<T>(() =>
        {
            wait.Dispose();
            if (sceneManager.isCanceledLoading || sceneManager.GetActiveScene<T>() is not { } child) return;
            Go(view).OnComplete(child.Show);
        }, param);
    }

    void CloseChild<T>(DisplayView parent) where T : SceneRoot, IFactionTopTalkChild
    {
        if (sceneManager.GetActiveScene<T>() is not { } child)
        {
            Go(parent);
            return;
        }
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        child.BackButton(() => Renew(() =>
        {
            sceneManager.RemoveScene<T>();
            wait.Dispose();
            Go(parent);
        }));
    }

    /// <summary>What the player has changed, he finds changed everywhere; and what the night has.</summary>
    public void Renew(Action then)
    {
        if (!isDirty && !IsOutlived)
        {
            then();
            return;
        }
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Fetch(() =>
        {
            wait.Dispose();
            then();
        });
    }

    void OnClickBackButton()
    {
        if (_isChanging) return;
        if (_displayView != DisplayView.Map || sceneManager.GetActiveScene<FactionMapTopScene>()?.BackPrevView() != true) Back();
    }

    void Back()
    {
        switch (_displayView)
        {
            case DisplayView.Map: CloseChild<FactionMapTopScene>(DisplayView.TalkRuby); break;
            case DisplayView.Conceded: CloseChild<FactionConcededScene>(DisplayView.TalkRuby); break;
            case DisplayView.Vote: CloseChild<FactionMapVoteScene>(DisplayView.TalkExecutive); break;
            case DisplayView.Schedule: CloseSchedule(); break;
            case DisplayView.Ranking: Go(DisplayView.TalkDetail); break;
            case DisplayView.SeasonDetail when _belowSeasonDetail == DisplayView.Schedule: Go(DisplayView.Default).OnComplete(OpenSchedule); break;
            case DisplayView.SeasonDetail: Go(_belowSeasonDetail); break;
            case DisplayView.Default or DisplayView.Locked or DisplayView.Undefined: Leave(); break;
            default: Go(DisplayView.Default); break;
        }
    }

    void CloseSchedule(Action? onClosed = null)
    {
        _displayView = _belowSchedule;
        SetupBaseSceneGeneral();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        if (sceneManager.GetActiveScene<ScheduleScene>() is not { } schedule) wait.Dispose();
        else schedule.BackButton(() =>
        {
            wait.Dispose();
            sceneManager.RemoveScene<ScheduleScene>();
            onClosed?.Invoke();
        });
    }

    /// <summary>Whoever has not fought yet is awaited in the town.</summary>
    void Leave()
    {
        // The captain has had the word; outside, everything can be tapped again.
        if (_displayView == DisplayView.Locked) generalHeader.SetHeaderButtonInteractable(true);
        if (_param.fromScene == "" || IsCharaLevelAchieved && !TutorialUtil.GetIsCleared(TutorialUtil.UnionEnd)) sceneManager.ChangeScene<MyPageMapScene>();
        else HalvoSceneChanger.Instance.ChangeScene(_param.fromScene, null, comicTransition);
    }
}
