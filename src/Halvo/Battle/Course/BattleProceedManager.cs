using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Walks a battle from its start to its result, one step after the other.</summary>
public abstract class BattleProceedManager(BattleScene battleScene) : IPerFrameUpdatable
{
    /// <summary>What covers the board above and below, on a screen that is 640 high.</summary>
    const float BarHeight = 90, HandHeight = 135;

    /// <summary>So many cells from the middle of the screen a fighter still stands free of its edge.</summary>
    const float Reach = 2.75f;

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

    /// <summary>Before the player chooses, he sees himself and as many as there is room for, with the plates over their heads.</summary>
    protected void LookAround()
    {
        BattleCameraController.GetBounding(out var minX, out var maxX, out var minY, out var maxY, logic.GetActiveCharacters());
        if (minX > maxX) return;
        var (middle, own) = ((minX + maxX) / 2f, logic.myCharacter?.position.x);
        if (own is { } x) middle = Math.Clamp(middle, x - Reach, x + Reach);
        var camera = master.stageScene.cameraController;
        camera.SetScreenMargin(BarHeight, 0, HandHeight, 0);
        camera.LookBillboard(middle, (minY + maxY) / 2f);
        camera.ResetScreenMargin();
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
        callbacks.isBehind = () => master.scheduler.isBehind;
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
