using System;
using System.Collections.Generic;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The house of the player's faction: is there a battle now, who leads, and what does the leader want? All screens of the war hang on it.</summary>
public sealed partial class FactionTopScene : SceneRoot, ILinkTarget
{
    const float Tick = 0.5f;

    /// <summary>Held until the two sides stand, or the house has closed before.</summary>
    readonly ShieldObject _leaving = new(ShieldObject.Type.None);

    [Layout] FactionTopGround ground = null!;
    [Layout] Text factionRank = null!;
    [Layout] ButtonBase devoteButton = null!;
    [Layout] Text devoteCover = null!;
    [Layout] ButtonBase voteButton = null!;
    [Layout] Text voteEnd = null!;
    [Layout] public FactionTopLeader leader { get; private set; } = null!;

    [Layout] FactionTopTalkMenu talkMenu = null!;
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

    Param _param = new(DisplayView.Default, null, "");
    DisplayView _wanted;
    PhaseData? _currentPhaseData;
    DateTime? _periodEnd;
    WarPeriod _period;

    /// <summary>The phase whose end has been noticed.</summary>
    int _outlivedPhaseId;

    bool _isFetching;

    /// <summary>The newest answer tells of a phase that is over.</summary>
    bool IsOutlived => _currentPhaseData is { } phase && DateTimeUtil.Now > phase.endAt.AddSeconds(1);

    public enum WarPeriod { OffSeason = 0, InPeriod = 1, OutPeriod = 2 }

    /// <summary>One answer for all screens of a visit.</summary>
    public FactionTopInfoResponse? factionTopInfoResponse { get; private set; }

    public UserRubyData? userRubyData { get; private set; }

    /// <summary>Something has changed: the next way back fetches everything anew.</summary>
    public bool isDirty { get; set; }

    public static bool IsCharaLevelAchieved => MyUserData.GetMaxCharacterLevel() >= MasterData.Constant.PHASE_WAR_JOINABLE_CHARACTER_LEVEL;

    public static object ReadLink(string? text, object? from) => new Param(DisplayView.Default, null, HalvoSceneChanger.From);

    public override List<Type> GetLinkedScenes() => BattleMatchingMemberConfirmPopupScene.Prepared;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = sceneParam as Param ?? new Param(DisplayView.Default, sceneParam as FactionTopInfoResponse, "");
        _wanted = _param.displayView;
    }

    public override void InitAsync(Action onComplete)
    {
        factionTopInfoResponse = null;
        if (_param.TakeResponse() is { } known) Apply(known, () => base.InitAsync(onComplete));
        else Fetch(() =>
        {
            if (factionTopInfoResponse == null) sceneManager.CancelLoading();
            base.InitAsync(onComplete);
        });
    }

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        GpgsManager.ReportAchievement(MyUserData.Instance!.user.battleRank.classNo);
        WaitingFrameAction(() =>
        {
            if (!CheckChangingDate()) Enter();
        }, 5, ShieldObject.Type.Clear);
        if (factionTopInfoResponse is { } info) SetupMap(info);
        Repeat(0, Tick, UpdateClock);
    }

    public WarPeriod GetWarPeriod(DateTime now) => _currentPhaseData is not { termNumber: not Season.TermNumber.OffSeason } phase ? WarPeriod.OffSeason
        : phase.IsOpenPeriod(now) ? WarPeriod.InPeriod : WarPeriod.OutPeriod;

    /// <summary>Fetches everything anew and begins at the top again.</summary>
    public void Reload()
    {
        if (IsInLesson)
        {
            CancelLesson();
            return;
        }
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Fetch(() =>
        {
            wait.Dispose();
            Go(DisplayView.Default);
        });
    }

    /// <summary>Spots take rubies again. What is on its way stays as it is; without an answer it is asked again in a while.</summary>
    public void RenewAllowance()
    {
        if (userRubyData is not { } ledger) return;
        ledger.nextEnhanceResetAt = DateTimeUtil.Now.AddMinutes(1);
        var fetch = Services.Get<FactionService>().TopInfo(ct);
        fetch.OnCompleted(_ =>
        {
            if (!fetch.Success) return;
            (ledger.enhanceRemainingCount, ledger.nextEnhanceResetAt) = (fetch.Result!.rubySpotEnhanceRemainingCount, fetch.Result.rubySpotEnhanceRemainingCountNextResetAt);
            IEnhancePopupScene.RefreshAll(sceneManager, null);
        });
    }

    protected override void Init()
    {
        base.Init();
        _wanted = DisplayView.Default;
        _param = new Param(DisplayView.Default, null, "");
        ResetViews();
    }

    protected override void Format()
    {
        guide.unionTutorialStarted = false;
        _mapPhaseId = 0;
        _leaving.Dispose();
        base.Format();
    }

    /// <summary>What was known stays until there is something newer.</summary>
    void Fetch(Action onComplete)
    {
        _isFetching = true;
        var fetch = Services.Get<FactionService>().TopInfo(ct);
        fetch.OnCompleted(_ =>
        {
            _isFetching = false;
            if (fetch.Success) Apply(fetch.Result!, onComplete);
            else onComplete();
        });
    }

    void Apply(FactionTopInfoResponse info, Action onComplete)
    {
        if (info.phases.Find(phase => phase.id == info.phaseId) is not { } current)
        {
            Debug.LogError("currentPhaseData is not allowed null.");
            onComplete();
            return;
        }
        var me = MyUserData.Instance!;
        (factionTopInfoResponse, _currentPhaseData, isDirty) = (info, current, false);
        userRubyData = new UserRubyData(me.user.ruby, info.rubySpotEnhanceRemainingCount, info.rubySpotEnhanceRemainingCountNextResetAt);
        factionRank.Value = $"{info.factionRankings?.Find(row => row.factionId == me.user.factionId)?.rank}";
        ShowGates(me, info);
        // With the next day spots belong to others.
        if (_mapPhaseId != 0 && _mapPhaseId != info.phaseId) SetupMap(info);
        NoteNews(info, current);
        foreach (var view in Views) view.Setup(this, info, current);
        talkMenu.Setup(info.isFactionExecutive);
        ground.Load(me.user.factionId);
        leader.Choose(GetWarPeriod(DateTimeUtil.Now)).OnCompleted(_ => onComplete());
    }

    void ShowGates(UserinfoResponse me, FactionTopInfoResponse info)
    {
        var needed = MasterData.Constant.RELEASE_FACTION_DEVOTE_ENHANCE_BATTLE_WIN_COUNT;
        var isOff = _currentPhaseData!.termNumber == Season.TermNumber.OffSeason;
        devoteCover.Value = (me.battleWinCount ?? 0) < needed ? $"抗争で{needed}勝するまで実行できません" : isOff ? "オフシーズンは献上できません" : "";
        devoteButton.SetInteractable(devoteCover.Value == "");
        voteButton.SetInteractable(info.isFactionExecutive && _currentPhaseData.IsInFactionExecutiveVote(DateTimeUtil.Now));
    }

    /// <summary>The vote closes by the clock, and after a battle's time everything stands differently.</summary>
    void UpdateClock()
    {
        if (factionTopInfoResponse is not { } info || _currentPhaseData is not { } phase || _isFetching) return;
        var now = DateTimeUtil.Now;
        var voteEndAt = info.isFactionExecutive ? phase.GetFactionExecutiveVoteEndAt(now) : null;
        var isVoting = voteEndAt != null && phase.IsInFactionExecutiveVote(now);
        if (voteButton.isInteractable != isVoting) voteButton.SetInteractable(isVoting);
        voteEnd.Value = isVoting ? $"{voteEndAt!.Value.AddSeconds(1):H:mm}まで" : VoteHours.WhyClosed(info, phase, now);
        var period = GetWarPeriod(now);
        if (period != _period && _displayView == DisplayView.Default && !_isChanging) leader.Choose(period);
        _period = period;
        var isPhaseOver = IsOutlived && _outlivedPhaseId != phase.id;
        var ended = isPhaseOver || _periodEnd is { } end && now > end.AddSeconds(1);
        if (phase.GetCurrentWarPeriodEndAt(now) is { } running) _periodEnd = running;
        var hasNews = _newsAt != null && _displayView == DisplayView.Default && !IsInLesson;
        if (!ended && !hasNews || !IsAtRest) return;
        if (!ended)
        {
            // Between two seasons the house has another face.
            Go(DisplayView.Default);
            return;
        }
        _periodEnd = null;
        if (isPhaseOver) _outlivedPhaseId = phase.id;
        // The hand points at a button that is gone, and nothing else can be tapped.
        if (IsInLesson) CancelLesson();
        else Fetch(() =>
        {
            if (_displayView == DisplayView.SeasonDetail) seasonDetail.Fetch(static () => { });
        });
    }

    /// <param name="displayView">Where the visit begins; the next one along the history begins at the top.</param>
    /// <param name="response">If it is known already.</param>
    /// <param name="fromScene">Where the back button leads; the town if empty.</param>
    public sealed class Param(DisplayView displayView, FactionTopInfoResponse? response, string fromScene)
    {
        FactionTopInfoResponse? _response = response;

        public DisplayView displayView { get; private set; } = displayView;

        public string fromScene { get; } = fromScene;

        public void UpdateDisplayView(DisplayView view) => displayView = view;

        /// <summary>Fresh once only.</summary>
        public FactionTopInfoResponse? TakeResponse()
        {
            var taken = _response;
            _response = null;
            return taken;
        }
    }
}
