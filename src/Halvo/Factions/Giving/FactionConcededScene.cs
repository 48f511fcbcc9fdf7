using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Ardun;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Rubies for the leader or his deputy: the bond grows, gifts come back, and the whole team fights better for a while.</summary>
public sealed class FactionConcededScene : SceneRoot, IFactionTopTalkChild
{
    static readonly string[] soundNames = ["se_boost", "se_offering", "se_collection_change", "se_offering_leader"];

    readonly HoldGiving _holding = new();
    readonly RubySender _sender;

    [Layout] ShowHideTween leftUIRoot = null!;
    [Layout] ShowHideTween rightUIRoot = null!;
    [Layout] ConcedButton concedButton = null!;
    [Layout] FlyingRubies flyingRubies = null!;
    [Layout] SceneObject rays = null!;
    [Layout] SerifBalloon serif = null!;
    [Layout] CharacterImage swapButtonStanding = null!;
    [Layout] Text swapName = null!;
    [Layout] Text rubyAmount = null!;
    [Layout] SceneObject nextRewardRoot = null!;
    [Layout] SceneObject nextRewardThumbnailRoot = null!;
    [Layout] Text nextRewardName = null!;
    [Layout] Text nextRewardRemain = null!;
    [Layout] SceneObject allReceived = null!;
    [Layout] Image rubyDevoteGauge = null!;
    [Layout] UiRect gaugeEnd = null!;
    [Layout] UiRect rewardPanel = null!;
    [Layout] UiRect swapButton = null!;
    [Layout] TeamBondPanel teamBondPanel = null!;
    [Layout] ConcedeRewardAnimation gotRewardAnimation = null!;

    ItemThumbnailWithAmount? _nextRewardThumbnail;
    List<UserNpcBondData> _userNpcBonds = [];
    List<TeamNpcBondData> _teamNpcBonds = [];
    PhaseData? _phase;
    int _displayedNpcId;
    int _nextRewardId;
    bool _isSettling;

    public FactionConcededScene() => _sender = new RubySender(() => Ledger, Send, static () => MasterData.Constant.API_REQUEST_INTERVAL_DEVOTE, Refresh,
        error => PopupUtil.ShowAlert(error.name, error.message).OnClose(() => Home?.LeaveOutdated<FactionConcededScene>()));

    FactionTopScene? Home => sceneManager.GetScene<FactionTopScene>();

    UserRubyData? Ledger => Home?.userRubyData;

    FactionData Faction => MyUserData.Instance!.GetFactionData()!;

    int OtherNpcId => _displayedNpcId == Faction.leaderNpcId ? Faction.subleaderNpcId : Faction.leaderNpcId;

    /// <summary>As the server knows it.</summary>
    int Given => _userNpcBonds.Find(bond => bond.npcId == _displayedNpcId)?.totalDevoteRuby ?? 0;

    TeamNpcBondData? TeamBond => _teamNpcBonds.Find(bond => bond.npcId == _displayedNpcId);

    public override void InitAsync(Action onComplete)
    {
        _displayedNpcId = Home?.leader.displayNpcId == Faction.subleaderNpcId ? Faction.subleaderNpcId : Faction.leaderNpcId;
        serif.HideImmediately();
        var fetch = Services.Get<DevoteService>().Info(ct);
        fetch.OnCompleted(_ =>
        {
            if (fetch.Success) (_userNpcBonds, _teamNpcBonds, _phase) = (fetch.Result!.userNpcBonds ?? [], fetch.Result.teamNpcBonds ?? [], fetch.Result.currentPhase);
            SetupSelectedUI();
            base.InitAsync(onComplete);
        });
    }

    public void Show()
    {
        Home?.leader.Show(_displayedNpcId);
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        new Sequence().Append(leftUIRoot.Show()).Join(rightUIRoot.Show()).OnEnd(wait.Dispose).OnComplete(() =>
        {
            if (MyUserData.IsPlayFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Devote)) StartRoutine(FactionLesson.Run(Lesson()));
            else Speak("devote_top");
        });
    }

    public void BackButton(Action onBack) => Flush(() =>
    {
        serif.HideImmediately();
        new Sequence().Append(leftUIRoot.Hide()).Join(rightUIRoot.Hide()).OnEnd(() =>
        {
            if (Home is { } home) home.leader.Show(home.leader.displayNpcId);
            onBack();
        });
    });

    protected override IEnumerable<string> GetSoundNames() => soundNames;

    protected override void Init()
    {
        base.Init();
        _isSettling = false;
        concedButton.SetForceDisable(false);
        generalHeader.SetOnClickHeaderBackButtonOnce(() =>
        {
            var done = new OperationCompletionSource();
            Flush(done.SetCompleted);
            return done.Operation;
        });
    }

    protected override void Format()
    {
        generalHeader.RemoveOnClickHeaderBackButton();
        base.Format();
    }

    protected override void OnUpdate()
    {
        if (_phase == null || Ledger == null) return;
        var amount = _holding.Update(concedButton.isPressing, Time.Delta);
        rays.Active = concedButton.isPressing;
        if (amount > 0 && !_isSettling) GiveRuby(amount);
        if (!_isSettling) _sender.Update(Time.Delta);
        if (teamBondPanel.HasPassed()) Refetch();
    }

    /// <summary>Stops where a gift or the gauge of the team is reached: that is settled at once.</summary>
    void GiveRuby(int amount)
    {
        var ledger = Ledger!;
        var room = ledger.shownRuby;
        if (room <= 0) return;
        var (total, next) = (Given + ledger.GetConsumeRuby(), NextReward());
        var isReached = false;
        if (next != null && next.devoteRuby - total <= Math.Min(amount, room)) (room, isReached) = (next.devoteRuby - total, true);
        if (teamBondPanel.Missing(ledger.GetConsumeRuby()) is { } missing && missing <= Math.Min(amount, room)) (room, isReached) = (missing, true);
        ledger.temporaryRuby += Math.Min(amount, room);
        flyingRubies.Fly();
        UpdateDevotedRuby();
        if (isReached) Settle();
    }

    /// <summary>Sends at once, and hands over what was earned.</summary>
    void Settle()
    {
        _isSettling = true;
        concedButton.SetForceDisable(true);
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var before = Given;
        _sender.Flush(() =>
        {
            wait.Dispose();
            var reward = MasterData.devoterubyrewardmasters.FirstOrDefault(row => row.npcId == _displayedNpcId && row.devoteRuby > before && row.devoteRuby <= Given);
            if (reward == null || this.IsGone()) Resume();
            else
            {
                serif.HideImmediately();
                // Nobody walks off while he is being thanked.
                generalBackButton.HideImmediately();
                generalHeader.HideHeaderBackButton();
                gotRewardAnimation.Play(reward.GetProductDataWithAmount(), _displayedNpcId, () =>
                {
                    generalBackButton.ShowImmediately();
                    generalHeader.ShowHeaderBackButton();
                    Resume();
                    Speak("devote_top");
                });
            }
        });
    }

    void Resume()
    {
        _isSettling = false;
        concedButton.SetForceDisable(false);
        SetupSelectedUI();
    }

    void Flush(Action onComplete)
    {
        concedButton.SetForceDisable(true);
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        _sender.Flush(() =>
        {
            wait.Dispose();
            concedButton.SetForceDisable(false);
            onComplete();
        });
    }

    Operation Send(int ruby) => Services.Get<DevoteService>().Devote(_displayedNpcId, ruby).ContinueWith(answer =>
    {
        var result = answer.Result;
        MyUserData.Instance!.user.UpdateRuby(result);
        (_userNpcBonds, _teamNpcBonds, _phase) = (result.userNpcBonds ?? [], result.teamNpcBonds ?? [], result.currentPhase);
        if (Ledger is { } ledger) ledger.havingRubyAmount = result.rubyHavingAmount;
        Home?.Credit(result.userMeritPointRanking);
    });

    void Refresh()
    {
        if (this.IsGone()) return;
        IEnhancePopupScene.RefreshAll(sceneManager, null);
        SetupSelectedUI();
    }

    void Refetch()
    {
        var fetch = Services.Get<DevoteService>().Info(ct);
        fetch.OnCompleted(_ =>
        {
            if (!fetch.Success) return;
            _teamNpcBonds = fetch.Result!.teamNpcBonds ?? [];
            SetupSelectedUI();
        });
    }

    void SetupSelectedUI()
    {
        swapButtonStanding.SetupByNpcId(OtherNpcId);
        swapName.Value = NpcData.GetName(OtherNpcId).Split(' ')[^1] + "に交代";
        UpdateDevotedRuby();
    }

    DevoteRubyRewardMasterData? NextReward() => DevoteRubyRewardMasterData.GetNext(_displayedNpcId, Given + (Ledger?.GetConsumeRuby() ?? 0));

    void UpdateDevotedRuby()
    {
        var (held, consumed) = (Ledger?.shownRuby ?? 0, Ledger?.GetConsumeRuby() ?? 0);
        concedButton.SetButtonActive(held > 0 && _phase is { termNumber: not Season.TermNumber.OffSeason } && !_isSettling);
        rubyAmount.Value = held.ToString("#,0", CultureInfo.InvariantCulture);
        var total = Given + consumed;
        var (last, next) = (DevoteRubyRewardMasterData.GetLastReceived(_displayedNpcId, total)?.devoteRuby ?? 0, NextReward());
        nextRewardRoot.Active = next != null;
        allReceived.Active = next == null;
        rubyDevoteGauge.Fill = next == null ? 1 : (total - last) / (float)(next.devoteRuby - last);
        gaugeEnd.X = rubyDevoteGauge.Rect.Width * (rubyDevoteGauge.Fill - 0.5f);
        if (next != null)
        {
            var product = next.GetProductDataWithAmount();
            _nextRewardThumbnail ??= ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size110x110, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, nextRewardThumbnailRoot);
            if (_nextRewardId != next.id) _nextRewardThumbnail.SetData(product).SetOnClickDefault();
            _nextRewardId = next.id;
            nextRewardName.Value = product.GetName();
            nextRewardRemain.Value = (next.devoteRuby - total).ToString("#,0", CultureInfo.InvariantCulture);
        }
        // The house shows the boost as well.
        if (teamBondPanel.Setup(TeamBond, consumed) && Home is { } home) home.isDirty = true;
    }

    IEnumerator Lesson()
    {
        var lesson = new FactionLesson("first_time_devote", TutorialCharacter.BalloonSide.RightShort, new(516, 138), 0.56f);
        Home?.leader.Disappear(true);
        yield return lesson.Begin();
        yield return lesson.Explain(concedButton.Rect, 0.8f);
        yield return lesson.Explain(rewardPanel, 1, new(1, 0.3f));
        yield return lesson.Explain(swapButton, 0.8f);
        yield return lesson.Explain(teamBondPanel.Rect, 1, new(1, 0.3f));
        yield return lesson.End();
        Home?.leader.Disappear(false);
        Speak("devote_top");
    }

    void Speak(string key)
    {
        if (Home is not { } home) return;
        serif.SetSerif(NpcWordsMasterData.GetData(key, _displayedNpcId));
        serif.Show().OnComplete(() => serif.Play(home.leader.image, _displayedNpcId));
    }

    [Layout]
    void OnClickSwapLeader()
    {
        if (concedButton.isPressing || _isSettling) return;
        SoundData.Play(SoundData.CommonSe.LeaderSubLeaderChanged);
        Flush(() =>
        {
            _displayedNpcId = OtherNpcId;
            Home?.leader.Show(_displayedNpcId);
            SetupSelectedUI();
            Speak("devote_top");
        });
    }

    [Layout]
    void OnClickHelpButton()
    {
        if (!concedButton.isPressing) Flush(() => Home?.OpenHelp(MasterData.Constant.HELP_CATEGORY_ID_DEVOTE));
    }

    [Layout]
    void OnClickConcededReward()
    {
        if (!concedButton.isPressing) ConcedeRewardPopup.Open(_displayedNpcId, Given);
    }
}
