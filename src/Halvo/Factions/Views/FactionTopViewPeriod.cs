using System;
using System.Globalization;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

/// <summary>During a season: the order of the day, news, and the one large button.</summary>
public sealed class FactionTopViewPeriod : FactionTopViewBase
{
    const float Tick = 0.5f, OrderHeight = 82;

    static readonly Color gray = new(0.5f, 0.5f, 0.5f);

    [Layout] SceneObject orderRoot = null!;
    [Layout] Text commandTitle = null!;
    [Layout] UiRect newsRoot = null!;
    [Layout] QuickAnnouncementController quickAnnouncement = null!;
    [Layout] UnionNewsList unionNewsList = null!;
    [Layout] public ButtonBase joinButton { get; private set; } = null!;
    [Layout] Text joinRemainTime = null!;
    [Layout] SceneObject flames = null!;
    [Layout] SceneObject remainTimeButton = null!;
    [Layout] Text remainTime = null!;
    [Layout] SceneObject noBattleButton = null!;
    [Layout] Text noBattleText = null!;
    [Layout] SceneObject lockedJoinButton = null!;
    [Layout] Text rookieGuideText = null!;
    [Layout] SceneObject dailyRewardRoot = null!;
    [Layout] SceneObject dailyRewardThumbnailRoot = null!;
    [Layout] ColorTintGroup dailyRewardTint = null!;
    [Layout] Text dailyRewardStateText = null!;

    ItemThumbnailWithAmount? _reward;
    float _newsY;

    protected override void OnCreate()
    {
        base.OnCreate();
        _newsY = newsRoot.Y;
    }

    protected override void Init()
    {
        base.Init();
        Repeat(Tick, Tick, UpdateButton);
    }

    protected override void SetupUI()
    {
        unionNewsList.Setup(info.newsList, factionTopScene.OpenNews);
        quickAnnouncement.Initialize(factionTopScene, info.quickAnnouncements);
        var hasOrder = !string.IsNullOrEmpty(info.factionCommandChatTitle);
        orderRoot.Active = hasOrder;
        commandTitle.Value = info.factionCommandChatTitle ?? "";
        newsRoot.Y = _newsY + (hasOrder ? 0 : OrderHeight);
        SetupDailyReward();
        UpdateButton();
    }

    [Layout] void OnClickOrderBoard() => factionTopScene.OpenOrderBoard();

    [Layout] void OnClickJoinButton() => factionTopScene.OpenBattleList();

    /// <summary>Still on the lowest step of the arena.</summary>
    static bool IsLocked => MyUserData.Instance is { highestArenaRankCode: User.ArenaRankCode.RankE, highestArenaRankNo: > 4 };

    void SetupDailyReward()
    {
        if (MyUserData.Instance!.dailyBattleReward is not { } reward) return;
        _reward ??= ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size72x72, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, dailyRewardThumbnailRoot);
        _reward.SetData(new ProductDataWithAmount(reward.productType, reward.productNumber, reward.amount, reward.productParameters));
        dailyRewardTint.UpdateGraphics(includeInactive: true);
    }

    void ShowRewardState()
    {
        var me = MyUserData.Instance!;
        var isReceived = me.isReceivedDailyBattleReward && !BaseScene.instance!.isNewDay;
        dailyRewardRoot.Active = me.dailyBattleReward != null && !(IsLocked && isReceived);
        dailyRewardTint.tintColor = isReceived ? gray : Color.White;
        dailyRewardStateText.Value = isReceived ? "初戦報酬GET済" : "本日の初戦報酬";
        dailyRewardStateText.Color = isReceived ? gray : HouseColours.Ink;
    }

    void UpdateButton()
    {
        if (!isSetup) return;
        ShowRewardState();
        var now = DateTimeUtil.Now;
        lockedJoinButton.Active = IsLocked;
        if (IsLocked)
        {
            foreach (var other in (ReadOnlySpan<SceneObject>)[joinButton.Object, flames, remainTimeButton, noBattleButton, rookieGuideText.Object]) other.Active = false;
            return;
        }
        var end = currentPhaseData.GetCurrentWarPeriodEndAt(now);
        var next = end == null ? currentPhaseData.GetNextPeriodStartAt(info.phases, now) : null;
        joinButton.Object.Active = flames.Active = end != null;
        remainTimeButton.Active = next != null;
        noBattleButton.Active = end == null && next == null;
        if (end is { } until)
        {
            var left = until - now;
            joinRemainTime.Value = left < TimeSpan.Zero ? "" : $"あと <color={HouseColours.Yellow}><size=31>{left.ToValue()}</size></color> {left.ToUnitString()}";
            joinButton.SetTintColor(FactionTopScene.IsCharaLevelAchieved ? Color.White : gray);
        }
        else if (next is { } start)
        {
            var wait = start - now;
            remainTime.Value = wait.TotalMinutes < 60
                ? $"{wait.Minutes}<size=26>分</size>{wait.Seconds:00}<size=26>秒</size>"
                : Math.Round(wait.TotalHours, MidpointRounding.AwayFromZero).ToString(CultureInfo.InvariantCulture) + "時間";
        }
        else noBattleText.Value = $"シーズン{info.season.number}";
        rookieGuideText.Object.Active = !FactionTopScene.IsCharaLevelAchieved || end != null && MyUserData.IsRookie();
        if (!rookieGuideText.Object.Active) return;
        rookieGuideText.Value = FactionTopScene.IsCharaLevelAchieved
            ? $"Lv30以上の{MyUserData.GetMaxLevelCharaLargeData()?.characterMaster?.job?.name}求む!"
            : $"Lv{MasterData.Constant.PHASE_WAR_JOINABLE_CHARACTER_LEVEL}のキャラがいれば参戦できます";
    }
}
