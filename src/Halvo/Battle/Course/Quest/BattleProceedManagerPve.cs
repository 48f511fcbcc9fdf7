using System.Collections.Generic;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A quest: the player's order, then the enemies', until one side has fallen.</summary>
public sealed partial class BattleProceedManagerPve : BattleProceedManager
{
    /// <summary>What the next order begins with.</summary>
    sealed record StartOrderRequest(
        bool isResumed, bool isNewWave, OrderCleanupInfoData? cleanupInfo, int turn, Battle.OrderSequence orderSequence,
        IReadOnlyList<BattleCoreCharacter>? reinforceCallers, IReadOnlyList<BattleCoreCharacter>? reinforceCallees);

    readonly BattleLogicPve _pveLogic;
    readonly UserCoroutine _coroutine;
    readonly Queue<BattleCoreCharacter> _turnStartBuchikireQueue = [], _buchikireQueue = [];
    readonly int _questId;
    UserCoroutine? _buchikireCoroutine;
    BattlePveFriendAiScheduler? _aiScheduler;
    StartOrderRequest? _startOrderRequest;

    /// <param name="battleInfo">Only when a running battle is entered again.</param>
    public BattleProceedManagerPve(QuestBattleInfoData? battleInfo, int questId, List<long>? choicedCharacterIds, BattleScene battleScene) : base(battleScene)
    {
        _questId = questId;
        var callbacks = new BattleLogicPve.Callbacks { onOrderStart = HandleOrderStart, onBuchikire = HandleBuchikire };
        (callbacks.baseCallbacks.onSkill, callbacks.baseCallbacks.onMove) = (HandleSkill, HandleMove);
        RegisterBaseCallbacks(callbacks.baseCallbacks);
        callbacks.baseCallbacks.watchDeeds = () => () => !master.scheduler.IsAllCompleted() || _aiScheduler?.IsAllResponded() == false;
        _pveLogic = new BattleLogicPve(MyUserData.Instance!.user.id, questId, callbacks, static () => SyncTime.now, SettingGraphicsScene.LoadHideNameAndGearsSetting());
        _coroutine = new UserCoroutine(CoStart(battleInfo, questId, choicedCharacterIds));
    }

    public override BattleLogic logic => _pveLogic;

    protected override void OnUpdatePerFrame(float deltaTime)
    {
        if (_buchikireCoroutine?.MoveNext() == false) _buchikireCoroutine = null;
        if (_buchikireCoroutine == null && _buchikireQueue.TryDequeue(out var boss)) _buchikireCoroutine = new UserCoroutine(CoBuchikire(boss, beforeMyOrder: false));
        _coroutine.MoveNext();
    }

    protected override void OnDispose()
    {
        _coroutine.Dispose();
        _buchikireCoroutine?.Dispose();
        _aiScheduler?.Dispose();
        _pveLogic.Dispose();
    }

    void HandleOrderStart(bool isResumed, bool isNewWave, OrderCleanupInfoData? cleanupInfo, IEnumerable<BattleCoreCharacter?>? reinforceCallers, IEnumerable<BattleCoreCharacter?>? reinforceCallees)
    {
        _startOrderRequest = new StartOrderRequest(
            isResumed, isNewWave, cleanupInfo, _pveLogic.currentTurnNumber, _pveLogic.currentOrderSequence, Present(reinforceCallers), Present(reinforceCallees));
        UpdateSkillEffectStatus(cleanupInfo);
    }

    void HandleBuchikire(BattleCoreCharacter boss, bool onTurnStart) => (onTurnStart ? _turnStartBuchikireQueue : _buchikireQueue).Enqueue(boss);

    void HandleMove(BattleCoreActionMove action) => Register(action, master.OnMove(action), "HandleMove: AIScheduler is Null");

    void HandleSkill(BattleCoreActionSkill action) => Register(action, master.OnSkill(action), "HandleSkill: AIScheduler is Null");

    /// <summary>An ally thinks about his next step when this one has been seen.</summary>
    void Register(BattleCoreAction action, BattleActionScheduler.Schedule? schedule, string problem)
    {
        if (schedule == null || action.character is not { } character || !_pveLogic.IsAllyExceptMe(character)) return;
        if (_aiScheduler == null) DebugUtil.ReportBug(problem);
        else _aiScheduler.RegisterSchedule(character.id, schedule);
    }

    static List<BattleCoreCharacter>? Present(IEnumerable<BattleCoreCharacter?>? characters)
    {
        if (characters == null) return null;
        var present = new List<BattleCoreCharacter>();
        foreach (var character in characters)
            if (character != null) present.Add(character);
        return present;
    }
}
