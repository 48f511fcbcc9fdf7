using System;
using System.Globalization;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Asks after a fight whether the game is fun: who says yes is led to the store, who says no to the support. Seldom, and never again after a review.</summary>
public static class ArenaReview
{
    const string Done = PlayerPrefsKey.REVIEW_DONE;
    const string IsFirstAsked = PlayerPrefsKey.REVIEW_ARENA_E3;
    const string Wins = PlayerPrefsKey.REVIEW_ARENA_WIN_COUNT;
    const string ShownCount = PlayerPrefsKey.REVIEW_SHOWN_COUNT;
    const string LastShown = PlayerPrefsKey.REVIEW_LAST_SHOWN_DATE;

    const int WinsNeeded = 10, LaterQuestions = 3, FirstRankNo = 3;

    /// <summary>Counts towards the next question, once the first has been asked.</summary>
    public static void CountWin()
    {
        if (Preferences.GetInt(IsFirstAsked) > 0 && Preferences.GetInt(Wins) < WinsNeeded) Set(Wins, Preferences.GetInt(Wins) + 1);
    }

    public static void AskIfDue(UserArenaRankData rank, DateTime now)
    {
        if (Preferences.GetInt(Done) != 0) return;
        var isFirst = Preferences.GetInt(IsFirstAsked) == 0 && (rank.rankCode > User.ArenaRankCode.RankE || rank.rankNo <= FirstRankNo);
        if (!isFirst && !IsLaterDue(now)) return;
        Preferences.Set(LastShown, now.ToBinary().ToString(CultureInfo.InvariantCulture));
        Preferences.Save();
        Question("プレイのお礼", $"{Const.ProductTitle}をプレイいただき\nありがとうございます。\nゲームを楽しんでいただけていますか？")
            .SetOkButtonText("はい！").SetCancelButtonText("あんまり")
            .OnClickOkButton(() => AskForReview(isFirst)).OnClickCancelButton(() => AskForOpinion("プレイのお礼"))
            .OnClose(() =>
            {
                Set(Wins, 0);
                if (isFirst) Set(IsFirstAsked, 1);
                else Set(ShownCount, Preferences.GetInt(ShownCount) + 1);
            }).Open();
    }

    static bool IsLaterDue(DateTime now) =>
        Preferences.GetInt(IsFirstAsked) >= 1 && Preferences.GetInt(Wins) >= WinsNeeded && Preferences.GetInt(ShownCount) < LaterQuestions
        && now > DateTimeUtil.ReadBinary(Preferences.GetText(LastShown))?.AddMonths(1);

    static void AskForReview(bool isFirst) => Question("レビューのお願い", "よろしければストアでのレビューを\nよろしくお願いします。\n応援して頂けると今後の開発の励みになります！")
        .SetOkButtonText("レビューする")
        .OnClickOkButton(() =>
        {
            Set(Done, 1);
            if (isFirst) Set(Wins, 0);
            NativeDialogUtil.ShowStoreReview();
        })
        .OnClickCancelButton(() => AskForOpinion("レビューのお願い")).Open();

    static void AskForOpinion(string title) => Question(title, "よろしければ改善点や要望など、\nぜひお伝えいただけませんでしょうか？\n今後の開発の参考とさせていただきます。")
        .OnClickOkButton(static () => Managers.Get<SceneManager>().ChangeScene<SettingScene>(new SettingScene.Param(isOpenSupportScene: true))).Open();

    static GeneralPopup Question(string title, string message) => Managers.Get<GeneralPopupManager>().Create("", GeneralPopupManager.PopupDesign.Circle)
        .SetTitle(title).SetMessage(message).SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel);

    static void Set(string key, int value)
    {
        Preferences.Set(key, value);
        Preferences.Save();
    }
}
