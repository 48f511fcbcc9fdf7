using System.Linq;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>A player need not do what he is told, and a battle need not go as it was thought: what cannot happen any more is passed over.</summary>
public sealed partial class BattleTutorialManager
{
    /// <summary>Asked in every frame.</summary>
    public static void PassOverMissed()
    {
        if (_instance is not { _doingMainTask: { isDone: false } task } lesson) return;
        var logic = lesson._gameMaster.logic;
        if (task is BattleTutorialTaskInvokeAdditionalAttack && (logic.currentTurnNumber > 1 || !CanHelp(logic))) LetFriendsAct(logic);
        if (!lesson.IsMissed(task, logic)) return;
        // Nobody is praised for what he has not done.
        if (task is BattleTutorialTaskInvokeAdditionalAttack && lesson._undoMainTasks.TryPeek(out var praise)) praise.SetDoneForcely();
        task.SetDoneForcely();
        lesson.UpdateTaskStatus();
    }

    /// <summary>Nothing is asked of the player now: he may end his turn whenever he likes.</summary>
    public static bool IsPlayerFree => _instance is { IsQuiet: true } lesson && lesson._gameMaster.logic.IsInMyOrderTime() && lesson._doingMainTask switch
    {
        null => lesson._undoMainTasks.Count == 0,
        BattleTutorialTaskProceedTurn turn => !turn.IsStart(),
        BattleTutorialTaskInvokeSkill or BattleTutorialTaskKnockOutCharacter or BattleTutorialTaskFillBrustGauge or BattleTutorialTaskAttackWarning or BattleTutorialTaskPutNavi => true,
        _ => false,
    };

    bool IsMissed(BattleTutorialTaskData task, BattleLogic logic) => task switch
    {
        BattleTutorialTaskSelectTarget select => !select.target.IsActive(),
        BattleTutorialTaskInvokeSkill invoke => !invoke.target.IsActive() && IsQuiet,
        BattleTutorialTaskKnockOutCharacter fall => !fall.target.IsActive() && IsQuiet,
        BattleTutorialTaskInvokeAdditionalAttack => logic.currentWaveNumber > 1,
        BattleTutorialTaskProceedTurn turn => logic.IsInMyOrderTime() && turn.HasBegun(logic.currentWaveNumber, logic.currentTurnNumber),
        BattleTutorialTaskFillBrustGauge fill => fill.CheckIsFillable(1, _struckWave) && _gameMaster.actionButtonWindow.focusableChainButton.isFocusable,
        BattleTutorialTaskWillMove move => logic.secondsSinceOrderStart >= 0 && IsQuiet
            && (logic.CharacterExistsByPosition(move.targetX, move.targetY) || !logic.myCharacter!.IsMoveGaugeFull(logic.secondsSinceOrderStart) || !logic.IsInMyOrderTime()),
        BattleTutorialTaskDidMove => IsQuiet && !logic.isAwaitingAnswer,
        // Whoever has sent somebody before he was told how knows it already. When the blow has fallen nobody has to be sent away from it.
        BattleTutorialTaskPutNavi => !logic.GetActiveFriendsExceptMe().Any() || _gameMaster.actionButtonWindow.HasPlacedPin()
            || !logic.enemyTeam!.GetActiveCharacters().Any(static foe => foe.attackWarningSkill != null),
        _ => false,
    };

    /// <summary>All that has been done is seen.</summary>
    bool IsQuiet => !_isSkillInvoking && _gameMaster.scheduler.IsAllCompleted();

    /// <summary>A friend stands beside somebody who can be struck.</summary>
    static bool CanHelp(BattleLogic logic) => logic.enemyTeam!.GetActiveCharacters().Any(foe =>
        new[] { foe.position.x - 1, foe.position.x + 1 }.Any(x => logic.FindCharacterByPosition(x, foe.position.y) is { } friend && logic.IsAllyExceptMe(friend)));

    static void LetFriendsAct(BattleLogic logic)
    {
        foreach (var friend in logic.GetActiveFriendsExceptMe())
            if (friend.isActionPausedForTutorial) friend.SetActionPauseForTutorial(false);
    }
}
