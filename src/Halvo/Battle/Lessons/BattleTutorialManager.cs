using System.Collections.Generic;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;
using static Halvo.BattleTutorialTaskData;

namespace Halvo;

/// <summary>
/// Leads a battle through its lesson: one task after the other waits for the player or the battle. Every battle asks here what is
/// locked and tells what happens; without a lesson nothing is locked and nothing follows.
/// </summary>
public sealed partial class BattleTutorialManager
{
    static BattleTutorialManager? _instance;

    /// <summary>From the request until its picture has ended.</summary>
    static bool _isSkillInvoking;

    static BattleTutorialManager() => EngineHost.Reset += () => (_instance, _isSkillInvoking) = (null, false);

    readonly BattleGameMaster _gameMaster;
    readonly Queue<BattleTutorialTaskData> _undoMainTasks, _undoOptionalTasks;
    BattleTutorialTaskData? _doingMainTask, _doingOptionalTask;
    OnTaskStatusChangedHandler? _onTaskStatusChanged;

    /// <summary>In which the own side has struck last.</summary>
    int _struckWave;

    BattleTutorialManager(BattleGameMaster gameMaster, Scenario scenario) => (_gameMaster, _undoMainTasks, _undoOptionalTasks) =
        (gameMaster, new(BattleTutorialArrangement.GenerateMainTasks(scenario, gameMaster)), new(BattleTutorialArrangement.GenerateOptionalTasks(scenario)));

    /// <summary>A task begins, or has ended.</summary>
    public delegate void OnTaskStatusChangedHandler(BattleTutorialTaskData taskData);

    /// <summary>Quests with a lesson; the last two teach only once.</summary>
    public enum Scenario { Zeroth = 0, First = 1, Second = 2, Fourth = 4, Second_First = 201, Second_Sixth = 206 }

    public enum Episode { First = 1, Second = 2 }

    public static bool IsInitialized => _instance != null;

    public static bool IsCameraScrollLocked => IsLocked(TaskType.LockCamera);
    public static bool IsClickButtonLocked => IsLocked(TaskType.ClickButton) && Managers.Get<TutorialManager>().isPlayingForBattle;
    public static bool IsTimerLocked => IsLockedByAny(TaskType.LockTimer);
    public static bool IsTurnEndStopped => IsLockedByAny(TaskType.LockTurnProceed);
    public static bool IsSchedulerLocked => IsLockedByAny(TaskType.LockScheduler);
    public static bool IsBackKeyLocked => IsLocked(TaskType.LockBackKey);
    public static bool IsSpeakLocked => IsLockedByAny(TaskType.LockSpeak);
    public static bool IsKnockOutReactionLocked => IsLocked(TaskType.InvokeSkill);
    public static bool IsCancelSelectCardLocked => IsLocked(TaskType.LockSkillCardCancellation);
    public static bool IsTurnEndButtonLocked => _isSkillInvoking && IsLocked(TaskType.LockTurnEndClick);

    /// <summary>At whom the hand is going to point.</summary>
    public static BattleCoreCharacter? shownTarget => _instance?._doingMainTask is BattleTutorialTaskSelectTarget { isDone: false } task ? task.target : null;

    public static bool IsTutorial(int questId) => FindTutorialGameStory(questId) != null;

    public static bool IsTutorial(int questId, Scenario scenarioNumber, Episode? episodeNumber = null) =>
        FindTutorialGameStory(questId) is { } story && story.scenarioNumber == (int)scenarioNumber
        && (episodeNumber == null || story.gameStoryEpisodeMasterData!.episodeNumber == (int)episodeNumber);

    /// <summary>Those that teach only once have the button.</summary>
    public static bool IsAutoTypeButtonLock(int questId) => GameStoryMasterData.FindByQuestId(questId) is { gameStoryEpisodeMasterData.isTutorial: true };

    public static GameStoryMasterData? FindTutorialGameStory(int questId) =>
        GameStoryMasterData.FindByQuestId(questId) is { gameStoryEpisodeMasterData: { } episode } story && (episode.isTutorial || story.IsTutorialOnlyOnce()) ? story : null;

    public static void SetupAfterBattleGameMasterInitialized(BattleGameMaster gameMaster)
    {
        DebugUtil.Assert(_instance == null, "すでに初期化された");
        if (FindTutorialGameStory(gameMaster.logic.questId) is not { } story) return;
        var scenario = story.IsTutorialOnlyOnceForAuto() ? Scenario.Second_First
            : story.IsTutorialOnlyOnceForPin() ? Scenario.Second_Sixth
            : (Scenario)story.scenarioNumber;
        _isSkillInvoking = false;
        _instance = new BattleTutorialManager(gameMaster, scenario);
    }

    public static void SetCallback(OnTaskStatusChangedHandler onTaskStatusChanged)
    {
        if (_instance != null) _instance._onTaskStatusChanged = onTaskStatusChanged;
    }

    public static void StartTutorial() => _instance?.UpdateTaskStatus();

    public static void Deinitialize()
    {
        if (_instance == null) return;
        Managers.Find<TutorialManager>()?.SpotlightHideForBattle();
        _instance = null;
    }

    /// <summary>For whoever wonders what a battle waits for.</summary>
    public static string Describe() => _instance is { } lesson ? $"{lesson._doingMainTask}, then {lesson._undoMainTasks.Count}" : "";

    /// <summary>For a task whose control cannot be shown: the lesson must never stand still.</summary>
    public static void SkipForcely(TaskType taskType) => _instance?.Skip(taskType);

    static bool IsLocked(TaskType mask) => _instance?._doingMainTask?.Locks(mask) == true;

    static bool IsLockedByAny(TaskType mask) => IsLocked(mask) || _instance?._doingOptionalTask?.Locks(mask) == true;

    void Skip(TaskType taskType)
    {
        Debug.LogWarning($"【チュートリアル】止まる危険を感知しているので、やむ得ずタスク {taskType} をスキップします！");
        if (_doingMainTask?.Locks(taskType) == true) _doingMainTask.SetDoneForcely();
        else
        {
            BattleTutorialTaskData? next = null;
            foreach (var task in _undoMainTasks)
                if (task.taskType == taskType) { next = task; break; }
            if (next == null) return;
            next.SetDoneForcely();
        }
        UpdateTaskStatus();
    }

    /// <summary>Ends the task that is done and begins the next one. The window may skip that at once: nothing may follow its announcement.</summary>
    void UpdateTaskStatus()
    {
        if (UpdateOptionalTask()) return;
        if (_doingMainTask is { } doing)
        {
            if (!doing.isDone) return;
            _doingMainTask = null;
            _onTaskStatusChanged?.Invoke(doing);
        }
        while (_doingMainTask == null && _undoMainTasks.TryDequeue(out var next))
        {
            if (!next.isDone) _doingMainTask = next;
            _onTaskStatusChanged?.Invoke(next);
            if (!next.isDone) return;
        }
    }

    /// <summary>True when one has just ended: the lesson itself goes on at the next occasion.</summary>
    bool UpdateOptionalTask()
    {
        if (_doingOptionalTask is { isDone: false }) return false;
        var ended = _doingOptionalTask;
        _doingOptionalTask = null;
        if (ended != null) _onTaskStatusChanged?.Invoke(ended);
        if (_undoOptionalTasks.TryDequeue(out _doingOptionalTask)) _onTaskStatusChanged?.Invoke(_doingOptionalTask);
        return ended != null;
    }
}
