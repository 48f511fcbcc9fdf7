using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A new player is led to his first fight, and after it back home.</summary>
public sealed partial class ArenaTopScene
{
    /// <summary>True if the guide has taken over; the board and the buttons come when she has spoken.</summary>
    bool StartLesson()
    {
        if (!IsInTutorial) return false;
        // Read before the next step is stored, which lies behind all three.
        var result = TutorialUtil.GetIsCleared(TutorialUtil.ArenaBattleEndLose) ? 3 : TutorialUtil.GetIsCleared(TutorialUtil.ArenaBattleEndDraw) ? 2 : 1;
        var hasFought = TutorialUtil.GetIsCleared(TutorialUtil.ArenaBattleEndWin);
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        guide.SpotlightHideImmediately();
        guide.SpotlightSetAsFirstSibling();
        generalHeader.HideImmediately();
        rays.Active = dailyRewardRoot.Active = false;
        background.Color = gray;
        foreach (var button in tutorialDisableButtons) button.SetInteractable(false);
        // Whether or not the step could be stored: the player is never left alone here.
        TutorialUtil.Clear(hasFought ? TutorialUtil.ArenaAfterStart : TutorialUtil.ArenaTop).OnCompleted(_ =>
        {
            wait.Dispose();
            if (isDestroiedObject || !Object.Active) return;
            if (hasFought) Praise(result);
            else if (_arenaTopInfo?.currentArenaSeason?.IsOpen(DateTimeUtil.Now) == true) guide.character.ShowAndPlayWithHide(NpcWordsMasterData.GetDatas("tutorial_arena_first_in"), onPlayed: PointAtEntry, alpha: 0.5f);
            else guide.character.ShowAndPlayWithHide(NpcWordsMasterData.GetDatas("tutorial_arena_offseason"), onPlayed: () => sceneManager.ChangeScene<TopScene>(), alpha: 0.5f);
        });
        return true;
    }

    void PointAtEntry() => Arrive(() =>
    {
        TutorialUtil.SetTag(TutorialManager.TagName.Tutorial1, entryRoot);
        guide.SpotlightShow(TutorialManager.TagName.Tutorial1, entryRoot.Rect, handDirection: TutorialHand.Direction.DownRight, handOffset: new(50, -20), sizeRate: 0.9f);
    });

    void Praise(int result)
    {
        guide.character.ShowAndPlayWithHide(
            [NpcWordsMasterData.GetData("tutorial_arena_after_result", situationNumber: result), .. NpcWordsMasterData.GetDatas("tutorial_arena_after")],
            onPlayed: () => TutorialUtil.Clear(TutorialUtil.MyPageArenaAfter).OnCompleted(_ => PointHome()), alpha: 0.5f);
    }

    void PointHome()
    {
        if (isDestroiedObject || !Object.Active) return;
        // Before the others: its way home finds its place beside the title only when it is shown.
        ShowHeader("ArenaTop", GeneralHeader.DisplayType.Description);
        generalHeader.ShowHeaderBackButton().SetHeaderButtonInteractable(true);
        Arrive(() =>
        {
            TutorialUtil.SetTag(TutorialManager.TagName.TutorialHeader, generalHeader.Object);
            guide.SpotlightShow(TutorialManager.TagName.TutorialHeader, generalHeader.headerBackButtonCenter, handDirection: TutorialHand.Direction.DownRight);
        });
    }

    void Arrive(System.Action then)
    {
        if (isDestroiedObject || !Object.Active) return;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        rays.Active = entryRoot.Active;
        background.ColorTo(Color.White, 0.5);
        var show = new Sequence().Append(characterShowHide.Show());
        AppendTop(show);
        show.OnEnd(wait.Dispose).OnComplete(then);
    }
}
