using System.Globalization;
using System.Numerics;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

/// <summary>The purse: rubies held, and what spots may still get today. A note below it says why there is nothing to give.</summary>
public sealed class FactionMapViewEnhanceLabelManager : BaseScript
{
    [Layout] ShowHideTween labelTween = null!;
    [Layout] Image rubyIcon = null!;
    [Layout] Text havingRubyAmountText = null!;
    [Layout] Text remainingCountText = null!;
    [Layout] SceneObject balloonRoot = null!;
    [Layout] Text balloonText = null!;

    /// <summary>Where a panel covers the left.</summary>
    [Layout] float asideX = 690;

    public void RefreshUserEnhanceData(UserRubyData? ledger, PhaseData phase)
    {
        if (ledger == null) return;
        var left = ledger.shownRemainingCount;
        havingRubyAmountText.Value = ledger.shownRuby.ToString("#,0", CultureInfo.InvariantCulture);
        remainingCountText.Value = $"{(left < 1 ? $"<color={HouseColours.Red}>{left}</color>" : left)}/{MasterData.Constant.MAX_SPOT_ENHANCE_COUNT}";
        var now = DateTimeUtil.Now;
        balloonText.Value = phase.termNumber == Season.TermNumber.OffSeason ? "オフシーズン"
            : phase.GetEnhanceSpotPeriod(now) == PhaseData.EnhanceSpotPeriod.OutPeriod ? "フェーズ切り替え中です"
            : left < 1 && ledger.nextEnhanceResetAt is { } reset && reset > now ? $"回復まで {(reset - now).ToValue()}{(reset - now).ToUnitString()}"
            : "";
        balloonRoot.Active = balloonText.Value != "";
    }

    public void Show() => labelTween.Show();

    /// <summary>A ruby leaves the purse.</summary>
    public void PunchRuby()
    {
        if (!Tweens.IsActive(rubyIcon.Rect)) rubyIcon.Rect.PunchScale(new Vector3(0.5f), 0.3);
    }

    public void PutAside(bool isAside) => Rect.MoveXTo(isAside ? asideX : 0, 0.2);

    [Layout] void OnClickHelpButton() => sceneManager.GetActiveScene<FactionMapTopScene>()?.OpenHelp();
}
