using System.Collections;
using Ardun.Practices.ServiceLocation;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleProceedManagerPve
{
    IEnumerator CoGameClear()
    {
        yield return UserCoroutine.CoWait(1);
        master.overlay.PlayQuestClear();
        yield return _pveLogic.CoResult();
        if (_pveLogic.isFatalError) yield break;
        while (master.overlay.IsQuestEndPlaying()) yield return null;
        var result = _pveLogic.result;
        if (result.ordealMissionInfo is { } ordeal)
        {
            var isClosed = false;
            battleScene.AddOrdealScene(() => isClosed = true, ordeal);
            while (!isClosed) yield return null;
        }
        var (challenge, story) = (_pveLogic.challengeInfo, _pveLogic.storyInfo);
        yield return battleScene.AddResultScene<BattlePveResultWindow>(new BattlePveResultWindowParam(
            _pveLogic.battleId, _questId, result, master.overlay.emblemHolder.friend110,
            challenge is { IsCompleted: true, Success: true } ? challenge.Result : null, story is { IsCompleted: true, Success: true } ? story.Result : null));
    }

    IEnumerator CoGameOver()
    {
        if (_pveLogic.isRetired)
        {
            master.HideUiImmediately();
            battleScene.ShowLoading(useTip: false);
        }
        else
        {
            yield return UserCoroutine.CoWait(1);
            master.overlay.PlayQuestGameOver();
            while (master.overlay.IsQuestEndPlaying()) yield return null;
            // The jingle.
            while (BaseScene.instance?.soundManager is { isBgmPlaying: true, isBgmLooping: false }) yield return null;
        }
        battleScene.ShowLoopingBackground(0);
        if (!TutorialUtil.GetIsAllBattleCleared()) battleScene.RequestChangeScene<TutorialLoadingScene>(null);
        else if (TutorialUtil.IsPlayableEnhanceTutorial())
        {
            // Nobody is told yet what it was, but the next defeat is the second one.
            if (!_pveLogic.isRetired) QuestHint.AfterDefeat(_pveLogic);
            Managers.Get<TutorialManager>().growthTutorialStarted = true;
            battleScene.RequestChangeScene<MyPageScene>(null);
        }
        else if (_pveLogic.isRetired) battleScene.RequestChangeToStoryScene(isCleared: false, isFirstTimeCleared: false);
        else AskForRetry();
    }

    void AskForRetry()
    {
        var scene = battleScene;
        Occasions.Latest = Occasion.Lost;
        Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle("確認").SetMessage($"{QuestHint.AfterDefeat(_pveLogic)}リトライしますか？").SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel)
            .OnClickOkButton(scene.Retry).OnClickCancelButton(() => scene.RequestChangeToStoryScene(isCleared: false, isFirstTimeCleared: false)).Open();
    }
}
