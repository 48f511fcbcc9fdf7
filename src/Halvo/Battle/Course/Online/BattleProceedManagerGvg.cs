using System;
using System.Collections.Generic;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A battle between players. What the server pushes becomes a request that a waiting step takes up.</summary>
public sealed partial class BattleProceedManagerGvg : BattleProceedManager
{
    readonly BattleLogicGvg _gvgLogic;
    readonly UserCoroutine _coroutine;
    readonly Queue<BattleCoreCharacter> _inCharacterQueue = [];
    readonly bool _isTutorialArena;
    bool _isBeforeLoading, _emoticonReceivingEnd, _rematchAccepted, _allyEntered;
    IBattleResultWindow? _resultWindow;

    public BattleProceedManagerGvg(long battleId, Battle.BattleStatus battleStatus, BattleScene.GvgType gvgType, DateTime? initPosCanBeSetUntil, BattleScene battleScene) : base(battleScene)
    {
        DebugUtil.Assert(battleId > 0, $"There is no battle {battleId}.");
        _isTutorialArena = gvgType == BattleScene.GvgType.TutorialArena;
        _gvgLogic = new BattleLogicGvg(
            MyUserData.Instance!.user.id, HalvoMultiplayerServiceManager.Instance.GetService(), gvgType is BattleScene.GvgType.Arena or BattleScene.GvgType.TutorialArena,
            static () => SyncTime.now, initPosCanBeSetUntil, MakeCallbacks(), SettingGraphicsScene.LoadHideNameAndGearsSetting());
        _coroutine = new UserCoroutine(CoStart(battleId, battleStatus));
    }

    public override BattleLogic logic => _gvgLogic;

    /// <summary>From the beginning: the first may answer before the result has arrived.</summary>
    public RematchAnswers rematchAnswers { get; } = new(HalvoMultiplayerServiceManager.Instance.GetService());

    /// <summary>The players stay together: the connection is kept when the battle closes.</summary>
    public void AcceptRematch() => _rematchAccepted = true;

    /// <summary>The ways out of the result windows.</summary>
    public void RequestChangeScene<T>(object? sceneParam) where T : SceneRootBase
    {
        if (!IsDisposed) battleScene.RequestChangeScene<T>(sceneParam);
    }

    protected override void OnUpdatePerFrame(float deltaTime)
    {
        if (_isTutorialArena && !_gvgLogic.isSettled)
            foreach (var player in master.playerController.players) player.ForbidAutoIndicator();
        _coroutine.MoveNext();
        WatchPlayer();
        if (HalvoMultiplayerServiceManager.Instance.isConnected) return;
        if (!_gvgLogic.isSettled) battleScene.RestartOnEmergency(isIntended: false, byWebsocketDisconnection: true);
        else _resultWindow?.OnConnectionClose();
    }

    protected override void OnDispose()
    {
        _coroutine.Dispose();
        _gvgLogic.Dispose();
        rematchAnswers.Dispose();
        if (!_rematchAccepted) HalvoMultiplayerServiceManager.Instance.DisconnectAsync();
    }
}
