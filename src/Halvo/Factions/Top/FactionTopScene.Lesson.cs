using System.Collections;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The first visit: the leader introduces himself, then he leads the player into his first battle.</summary>
public sealed partial class FactionTopScene
{
    /// <summary>Who is too weak for the war has nothing to learn yet.</summary>
    static bool IsTutorialEnd => TutorialUtil.GetIsCleared(TutorialUtil.UnionTalkEnd) || !IsCharaLevelAchieved;

    /// <summary>The player was sent here to learn.</summary>
    bool IsInLesson => guide.unionTutorialStarted && !IsTutorialEnd;

    public override bool CheckChangingDate() => !guide.unionTutorialStarted && base.CheckChangingDate();

    /// <summary>Who comes to learn about the war first hears who lives here.</summary>
    /// <param name="from">Stays open until then.</param>
    /// <returns>False if there is nothing to learn: the house opens as always.</returns>
    public static bool BeginLesson(PhaseData? phase, Component from)
    {
        var guide = Managers.Get<TutorialManager>();
        // The war may have begun while he was on his way.
        guide.unionTutorialStarted |= TutorialUtil.GetIsCleared(TutorialUtil.UnionArenaRank) && phase?.IsOpenPeriod(DateTimeUtil.Now) == true;
        guide.unionTutorialStarted &= !IsTutorialEnd;
        if (!guide.unionTutorialStarted) return false;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        TutorialUtil.Clear(TutorialUtil.UnionAdvStart).OnCompleted(_ =>
        {
            wait.Dispose();
            if (!from.IsGone()) Managers.Get<SceneManager>().ChangeScene<TutorialLoadingScene>();
        });
        return true;
    }

    /// <summary>He has chosen a battle: the rest he learns there.</summary>
    public void EndLesson()
    {
        if (!IsInLesson) return;
        guide.SpotlightHideImmediately();
        guide.unionTutorialStarted = false;
        generalHeader.SetHeaderButtonInteractable(true);
        TutorialUtil.Clear(TutorialUtil.UnionTalkEnd);
        SetupBaseSceneGeneral();
    }

    void Welcome() => leader.Explain(
        guide.unionTutorialStarted ? "tutorial_faction_top_description" : TutorialUtil.GetIsCleared(TutorialUtil.UnionArenaRank) ? "tutorial_faction_out_period" : "tutorial_faction_top",
        () =>
        {
            leader.Silence();
            if (!guide.unionTutorialStarted) Leave();
            else if (GetWarPeriod(DateTimeUtil.Now) == WarPeriod.InPeriod) Go(DisplayView.Default);
            else CancelLesson();
        });

    /// <summary>The war does not wait for him.</summary>
    void CancelLesson()
    {
        guide.SpotlightHideImmediately();
        PopupUtil.ShowAlert("抗争", GetWarPeriod(DateTimeUtil.Now) == WarPeriod.OffSeason ? "抗争シーズンが終了しました" : "抗争は終了しました").OnClose(() =>
        {
            guide.unionTutorialStarted = false;
            generalHeader.SetHeaderButtonInteractable(true);
            sceneManager.ChangeScene<MyPageMapScene>();
        });
    }

    void PointAtBattles()
    {
        TutorialUtil.SetTag(TutorialManager.TagName.Tutorial1, period.joinButton.Object);
        guide.SpotlightShow(TutorialManager.TagName.Tutorial1, period.joinButton.Rect, handDirection: TutorialHand.Direction.UpLeft, handOffset: new(62, 43), sizeRate: 0.9f);
    }

    /// <summary>What a card of the list says; then only the way into a battle is left.</summary>
    IEnumerator ExplainBattles()
    {
        var card = battleList.spots[0];
        var lesson = new FactionLesson("tutorial_faction_battle", new(840, 0), "spot", "gauge", "description");
        yield return lesson.Begin();
        yield return lesson.Explain(card.gauge, 1.2f, new(1, 0.4f));
        yield return lesson.End();
        foreach (var spot in battleList.spots) TutorialUtil.SetTag(TutorialManager.TagName.Tutorial1, spot.joinButtleButton.Object);
        guide.SpotlightShow(TutorialManager.TagName.Tutorial1, card.joinButtleButton.Rect, handDirection: TutorialHand.Direction.UpRight, handOffset: new(50, 52));
    }
}
