using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Walks a battle from its start to its result, one step after the other.</summary>
public abstract class BattleProceedManager(BattleScene battleScene) : IPerFrameUpdatable
{
    BattleScene? _battleScene = battleScene;

    public abstract BattleLogic logic { get; }

    public BattleGameMaster? gameMaster { get; private set; }

    /// <summary>Nothing is updated before there is a game master.</summary>
    public bool IsDisposed => gameMaster == null;

    protected BattleScene battleScene => _battleScene!;

    /// <summary>For steps, which run only while there is one.</summary>
    protected BattleGameMaster master => gameMaster!;

    public void CreateGameMaster(BattleScene.ChildScenes scenes) => gameMaster = new BattleGameMaster(this, scenes);

    public void UpdatePerFrame(float deltaTime)
    {
        OnUpdatePerFrame(deltaTime);
        PerFrameUpdatable.UpdatePerFrame(logic, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(gameMaster, deltaTime);
    }

    public void OnBackKeyClick()
    {
        if (gameMaster is { setupCompleted: true } && !logic.isSettled) gameMaster.OnBackKeyClick();
    }

    public void OnSuspend()
    {
        if (gameMaster is { setupCompleted: true }) gameMaster.OnSuspend();
    }

    public void RestartOnEmergency(bool isIntended, bool fromDebugWindow) => _battleScene?.RestartOnEmergency(isIntended, byWebsocketDisconnection: false);

    public void Dispose()
    {
        OnDispose();
        gameMaster?.Dispose();
        (gameMaster, _battleScene) = (null, null);
    }

    protected virtual void OnUpdatePerFrame(float deltaTime) { }

    protected virtual void OnDispose() { }

    protected void RegisterBaseCallbacks(BattleLogic.Callbacks callbacks)
    {
        callbacks.onBurstRequest = character => master.OnBurstRequest(character);
        callbacks.onBurstRequestFail = () => master.actionButtonWindow.OnBurstRequestFail();
        callbacks.onBurst = action => master.OnBurst(action);
        callbacks.onMyActionApiStack = () => ShowStall(true);
        callbacks.onMyActionApiStackResolved = () => ShowStall(false);
        callbacks.onSkillAccept = skill => master.actionButtonWindow.OnSkillAccept(skill);
        callbacks.onSkillReject = (skill, cell) => master.actionButtonWindow.OnSkillReject(skill, cell);
        callbacks.onAfterSkillPositionMismatch = (skill, cell) => master.actionButtonWindow.OnAfterSkillPositionMismatch(skill, cell);
        callbacks.onMoveAccept = () => master.actionButtonWindow.OnMoveAccept();
        callbacks.watchDeeds = () =>
        {
            var newest = master.scheduler.newestNumber;
            return () => master.scheduler.IsBehind(newest);
        };
        callbacks.onMoveReject = cell => master.actionButtonWindow.OnMoveReject(cell);
    }

    protected void UpdateSkillEffectStatus(OrderCleanupInfoData? cleanupInfo) => gameMaster?.UpdateSkillEffectStatus(cleanupInfo?.releasedEffectDescriptions);

    protected IEnumerator CoOverTimeEffectAnimation(OrderCleanupInfoData cleanupInfo)
    {
        yield return CoPlay(BattleOverTimeEffectAction.Type.Damage, cleanupInfo.damageOverTimeEffects?.Select(static effect => (effect.battleCharacterId, effect.damage)));
        yield return CoPlay(BattleOverTimeEffectAction.Type.Heal, cleanupInfo.healOverTimeEffects?.Select(static effect => (effect.battleCharacterId, effect.healHp)));
    }

    void ShowStall(bool isStalled)
    {
        if (isStalled) BaseScene.instance?.ShowBadNetworkNotification();
        else BaseScene.instance?.HideBadNetworkNotification();
        master.SetPause(BattleGameMaster.PauseSlot.ApiStack, isStalled);
    }

    /// <summary>All of a kind together.</summary>
    IEnumerator CoPlay(BattleOverTimeEffectAction.Type type, IEnumerable<(long Id, int Amount)>? entries)
    {
        var actions = new List<BattleOverTimeEffectAction>();
        foreach (var (id, amount) in entries ?? [])
        {
            var player = master.playerController.Find(id);
            DebugUtil.Assert(player != null, $"{id} has no actor.");
            if (player == null) continue;
            var action = new BattleOverTimeEffectAction(type, player, amount);
            action.Play();
            actions.Add(action);
        }
        while (!actions.TrueForAll(static action => action.state == BattleActionBase.State.End)) yield return null;
    }
}
