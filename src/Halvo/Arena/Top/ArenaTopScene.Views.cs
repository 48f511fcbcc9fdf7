using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The two sides of the arena: the fight for the rank, and practice among friends.</summary>
public sealed partial class ArenaTopScene
{
    static readonly Color gray = new(0.5f, 0.5f, 0.5f, 1);

    ItemThumbnail? _dailyReward;

    void ArenaStartup()
    {
        SetupDailyReward();
        if (StartLesson()) return;
        var isPractice = _mode == Mode.Exhibition;
        ShowHeader(isPractice ? "ArenaExhibition" : "ArenaTop", GeneralHeader.DisplayType.Description);
        var notices = TakeDueNotices();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var show = new Sequence();
        // She steps forward herself when a season has ended.
        if (!notices.shouldNotifySeasonEnd) show.Append(characterShowHide.Show());
        if (isPractice)
        {
            boardShowHide.HideImmediately();
            foreach (var button in buttonShowHides) button.HideImmediately();
            background.Color = gray;
            show.Append(exhibitionShowHide.Show()).Join(mailButtonTween.Show());
            SetSerif("arena_exhibition");
        }
        else AppendTop(show);
        show.OnEnd(wait.Dispose).OnComplete(() =>
        {
            if (isDestroiedObject || !Object.Active) return;
            if (notices.shouldShowNotifyWindow) Notify(notices);
            else Greet();
        });
    }

    void AppendTop(Sequence show)
    {
        show.Append(boardShowHide.Show());
        foreach (var button in buttonShowHides) show.Append(button.Show());
    }

    void SetupDailyReward()
    {
        var me = MyUserData.Instance!;
        // Practice earns nothing.
        dailyRewardRoot.Active = me.dailyArenaReward != null && _mode == Mode.Top;
        if (me.dailyArenaReward is not { } reward) return;
        var product = new ProductDataWithAmount(reward.productType, reward.productNumber, reward.amount, reward.productParameters);
        _dailyReward ??= ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, dailyRewardThumbnailRoot);
        _dailyReward.Reset();
        _dailyReward.SetData(product);
        dailyRewardAmount.Value = product.GetDisplayAmountWithoutUnit();
        ShowRewardState();
    }

    void ShowRewardState()
    {
        var isReceived = MyUserData.Instance!.isReceivedDailyArenaReward && !BaseScene.instance!.isNewDay;
        dailyRewardState.Value = isReceived ? "初戦報酬GET済" : "本日の初戦報酬";
        if (_dailyReward != null) _dailyReward.color = isReceived ? gray : Color.White;
    }

    [Layout]
    void OnClickEntry()
    {
        if (_arenaTopInfo!.currentArenaSeason.IsOpen(DateTimeUtil.Now)) Entry(_arenaTopInfo.currentUserArenaRank, SetCanvasEnabled);
        else PopupUtil.ShowAlert("アリーナ", "現在のシーズンは終了しました").OnClose(() => sceneManager.ChangeScene<MyPageMapScene>());
    }

    [Layout] void OnClickRankList() => ArenaRankPopupScene.Open(sceneManager, _arenaTopInfo);

    [Layout]
    void OnClickRanking() => ArenaRankingPopupScene.Open(
        sceneManager, _arenaTopInfo!.currentUserArenaRank.rankCode == User.ArenaRankCode.RankS ? ArenaRankingPopupScene.ListType.Around : ArenaRankingPopupScene.ListType.Top,
        ArenaRankingPopupScene.TabType.Current, _arenaTopInfo);

    [Layout] void OnClickReward() => ArenaRewardPopup.Open(rewardPopup, _arenaTopInfo!.currentUserArenaRank, _arenaTopInfo.currentArenaSeason);

    [Layout]
    void OnClickExhibition()
    {
        if (practice.isLocked)
        {
            TutorialUtil.ShowArenaExhibitionUnlockPopup();
            return;
        }
        ShowHeader("ArenaExhibition", GeneralHeader.DisplayType.Description);
        _mode = Mode.Exhibition;
        rays.Active = dailyRewardRoot.Active = false;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var change = new Sequence().Append(boardShowHide.Hide());
        foreach (var button in buttonShowHides) change.Join(button.Hide());
        change.Append(mailButtonTween.Show()).Join(background.ColorTo(gray, 0.5)).Append(exhibitionShowHide.Show()).OnEnd(wait.Dispose).OnComplete(() => SpeakOf("arena_exhibition"));
    }

    void OnClickBackButton()
    {
        if (_mode == Mode.Exhibition) ReturnToTop();
        else if (IsInTutorial) { }
        else if (string.IsNullOrEmpty(_param?.fromScene)) sceneManager.ChangeScene<MyPageMapScene>();
        else HalvoSceneChanger.Instance.ChangeScene(_param.fromScene, null, comicTransition);
    }

    void ReturnToTop()
    {
        _mode = Mode.Top;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var change = new Sequence().Append(exhibitionShowHide.Hide()).Join(background.ColorTo(Color.White, 0.5)).Join(mailButtonTween.Hide());
        AppendTop(change);
        change.OnEnd(wait.Dispose).OnComplete(() =>
        {
            ShowHeader("ArenaTop", GeneralHeader.DisplayType.Drink);
            rays.Active = entryRoot.Active;
            SetupDailyReward();
            SpeakOf("arena_top");
        });
    }

    void SpeakOf(string key)
    {
        SetSerif(key);
        Speak();
    }

    [Layout] void OnClickMailButton() => SNSWindow.OpenOwnChat(isMatching: false);
}
