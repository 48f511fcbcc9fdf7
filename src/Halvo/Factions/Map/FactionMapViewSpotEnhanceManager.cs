using System;
using System.Globalization;
using Ardun;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Rubies for a spot: as long as the button is held, and never past the next level.</summary>
public sealed class FactionMapViewSpotEnhanceManager : BaseScript
{
    readonly HoldGiving _holding = new();
    readonly RubySender _sender;

    [Layout] ConcedButton concedButton = null!;
    [Layout] FlyingRubies flyingRubies = null!;
    [Layout] Text alertLabel = null!;
    [Layout] SceneObject alertRoot = null!;
    [Layout] Text currentValueText = null!;
    [Layout] Image slider = null!;
    [Layout] UiRect sliderEnd = null!;

    SeasonSpotData? _spot;
    PhaseData _phase = null!;
    bool _isWarSpot;
    Action<SeasonSpotData>? _onChanged;

    public FactionMapViewSpotEnhanceManager() =>
        _sender = new RubySender(() => Ledger, Send, static () => MasterData.Constant.API_REQUEST_INTERVAL_SPOT_ENHANCE, Refresh,
            error => PopupUtil.ShowAlert(error.name, error.message).OnClose(() => Home?.LeaveOutdated<FactionMapTopScene>()));

    public UiRect giveButton => concedButton.Rect;

    FactionTopScene? Home => sceneManager.GetScene<FactionTopScene>();

    /// <summary>From a chat the player gives outside the house, too.</summary>
    UserRubyData? Ledger => Home?.userRubyData ?? sceneManager.GetActiveScene<FactionMapOwnSpotWindow>()?.userRubyData;

    /// <summary>Given to the spot before its present level.</summary>
    int Before => _spot!.level > 1 ? SpotLevelMasterData.GetByGradeId(_spot.spotData!.gradeId, _spot.level - 1)?.requireTotalRubyToNextLevel ?? 0 : 0;

    public void Setup(SeasonSpotData spot, PhaseData phase, bool isWarSpot, Action<SeasonSpotData> onChanged)
    {
        (_spot, _phase, _isWarSpot, _onChanged) = (spot, phase, isWarSpot, onChanged);
        concedButton.SetForceDisable(false);
        UpdateUI();
    }

    public void Flush(Action onComplete)
    {
        concedButton.SetForceDisable(true);
        _sender.Flush(onComplete);
    }

    /// <summary>What may be done changes with the time.</summary>
    protected override void Init()
    {
        base.Init();
        Repeat(0.5f, 0.5f, UpdateUI);
    }

    protected override void OnUpdate()
    {
        if (_spot == null) return;
        var amount = _holding.Update(concedButton.isPressing, Time.Delta);
        if (amount > 0) Give(amount);
        _sender.Update(Time.Delta);
    }

    void Give(int amount)
    {
        if (Ledger is not { } ledger || _spot!.spotLevelMasterData is not { requireRubyToNextLevel: { } span }) return;
        var room = Math.Min(Math.Min(ledger.havingRubyAmount, ledger.enhanceRemainingCount), Math.Max(0, span - (_spot.totalGotRuby - Before))) - ledger.GetConsumeRuby();
        if (room <= 0) return;
        ledger.temporaryRuby += Math.Min(amount, room);
        if (flyingRubies.Fly())
            foreach (var screen in IEnhancePopupScene.Shown(sceneManager)) screen.PunchRuby();
        if (amount >= room) _sender.Send();
        UpdateUI();
        IEnhancePopupScene.RefreshAll(sceneManager, null);
    }

    Operation Send(int ruby)
    {
        var request = Services.Get<SpotService>().Enhance(_spot!.id, ruby);
        return request.ContinueWith(answer =>
        {
            var (result, ledger) = (answer.Result, Ledger);
            MyUserData.Instance!.user.UpdateRuby(result);
            _spot = result.seasonSpot;
            if (ledger != null) (ledger.havingRubyAmount, ledger.enhanceRemainingCount, ledger.nextEnhanceResetAt) = (result.rubyHavingAmount, result.rubySpotEnhanceRemainingCount, result.rubySpotEnhanceRemainingCountNextResetAt);
            Home?.Credit(result.userMeritPointRanking);
            IEnhancePopupScene.RefreshAll(sceneManager, _spot);
        });
    }

    void Refresh()
    {
        if (this.IsGone() || _spot == null) return;
        UpdateUI();
        _onChanged?.Invoke(_spot);
        IEnhancePopupScene.RefreshAll(sceneManager, null);
    }

    void UpdateUI()
    {
        if (_spot == null || Ledger is not { } ledger) return;
        var refusal = Refusal();
        alertRoot.Active = refusal != "";
        alertLabel.Value = refusal;
        concedButton.SetButtonActive(refusal == "" && ledger is { shownRuby: > 0, shownRemainingCount: > 0 });
        var (before, span) = (Before, _spot.spotLevelMasterData?.requireRubyToNextLevel ?? 0);
        var current = Math.Max(0, _spot.totalGotRuby + ledger.GetConsumeRuby() - before);
        currentValueText.Value = span > 0 ? string.Format(CultureInfo.InvariantCulture, "次のレベルまで {0:#,0} / {1:#,0}", current, span) : "拠点レベルは最大です";
        slider.Fill = span > 0 ? Math.Min(1, current / (float)span) : 1;
        sliderEnd.X = slider.Rect.Width * (slider.Fill - 0.5f);
    }

    string Refusal()
    {
        var (now, needed) = (DateTimeUtil.Now, ConstData.Get("release_function_spot_enhance_battle_win_number"));
        return (MyUserData.Instance!.battleWinCount ?? 0) < needed ? $"抗争で{needed}勝すると拠点強化ができるようになります"
            : _phase.termNumber == Season.TermNumber.OffSeason ? "シーズンが終了しているため、強化できません。"
            : _phase.GetEnhanceSpotPeriod(now) == PhaseData.EnhanceSpotPeriod.OutPeriod ? "フェーズ切り替え中のため、強化できません"
            : _isWarSpot ? "現在抗争中の拠点は強化できません"
            : _spot!.level >= _spot.spotData!.spotGradeMasterData?.maxLevel ? "拠点レベルが最大です" : "";
    }
}
