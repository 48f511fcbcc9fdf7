using Halvo.BattleCore;

namespace Halvo;

public static class BattleTutorialManager
{
    const int FirstEpisode = 200;

    public enum Scenario { Zeroth = 0, First = 1, Second = 2, Fourth = 4, Second_First = 201, Second_Sixth = 206 }

    public enum Episode { First = 1, Second = 2 }

    public enum ButtonType { Move = 0, Brust = 1, TurnEnd = 2, Auto = 3 }

    public static bool IsInitialized => false;

    public static bool IsCameraScrollLocked => false;
    public static bool IsClickButtonLocked => false;
    public static bool IsTimerLocked => false;
    public static bool IsTurnEndStopped => false;
    public static bool IsSchedulerLocked => false;
    public static bool IsBackKeyLocked => false;
    public static bool IsSpeakLocked => false;
    public static bool IsKnockOutReactionLocked => false;
    public static bool IsCancelSelectCardLocked => false;
    public static bool IsTurnEndButtonLocked => false;

    public static bool IsTutorial(int questId) => questId is > 0 and < FirstEpisode;

    public static bool IsTutorial(int questId, Scenario scenarioNumber, Episode? episodeNumber = null) => false;

    public static bool IsAutoTypeButtonLock(int questId) => IsTutorial(questId);

    public static bool CanMoveToPosition(int x, int y) => true;

    public static void DidClickButton(ButtonType buttonType) { }

    public static void WillMove(BattleCoreCharacter movedCharacter, int toX, int toY) { }

    public static void DidMove(BattleCoreCharacter movedCharacter, int toX, int toY) { }

    public static void DidPutNavi() { }

    public static void DidSelectCard(int skillId) { }

    public static void DidRequestInvokeSkill() { }

    public static void DidInvokeSkillFailed() { }

    public static void WillInvokeSkill(Models.Data.SkillActionData actionData) { }

    public static void DidInvokeSkill(Models.Data.SkillActionData actionData) { }

    public static void DidFillMoveGauge(float ratio) { }

    public static void DidFillBurstGauge(float ratio) { }

    public static void DidProceedTurn() { }

    public static void DidBattleStart() { }

    public static void StartTutorial() { }

    public static void SetupAfterBattleGameMasterInitialized(BattleGameMaster gameMaster) { }

    public static void Deinitialize() { }

    public static Models.Data.GameStoryMasterData? FindTutorialGameStory(int questId) => IsTutorial(questId) ? Models.Data.GameStoryMasterData.FindByQuestId(questId) : null;
}
