using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The screen of every battle. It opens the battle's windows, chooses who walks the battle through, and is the only way out of it:
/// whoever wants to leave says so here, and the battle is closed before the screen changes.
/// </summary>
public sealed partial class BattleScene : SceneRoot
{
    [Layout] LoopingBackground? loopingBackground;

    BattleProceedManager? _proceedManager;
    SceneParam? _sceneParam;
    bool _isEntered;

    static BattleScene() => EngineHost.Reset += () => instance = null;

    /// <summary>While a battle runs.</summary>
    public static BattleScene? instance { get; set; }

    public BattleProceedManager? proceedManager => _proceedManager;

    /// <summary>Somebody has won, or nobody can any more.</summary>
    public bool isSettled => _proceedManager is { logic.isSettled: true };

    public bool IsDisposed => loopingBackground == null;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        if (sceneParam is not SceneParam param) throw new ArgumentException("InitWithParam の型が不正", nameof(sceneParam));
        _sceneParam = param;
        BeginLoading(param.battleType);
        AddChildScenes(param.battleType);
        _proceedManager = param.battleType switch
        {
            Battle.Type.Pve => StartQuest(param),
            Battle.Type.Gvg => StartOnline(param),
            _ => throw new InvalidOperationException("Undefined Battle Type."),
        };
        ApplicationManager.Instance.isNeverSleep = true;
        generalHeader.HideImmediately();
        instance = this;
    }

    /// <summary>Without a battle there is nothing to open.</summary>
    public override void InitAsync(Action onComplete)
    {
        if (_proceedManager == null) sceneManager.CancelLoading();
        base.InitAsync(onComplete);
    }

    public override void StartScene()
    {
        base.StartScene();
        _isEntered = true;
    }

    public bool IsTutorial() => _sceneParam is { battleType: Battle.Type.Pve } param && BattleTutorialManager.IsTutorial(param.questId);

    public void ShowLoopingBackground(float fadeDuration) => loopingBackground?.Show(fadeDuration);

    public void HideLoopingBackground(float fadeDuration) => loopingBackground?.Hide(fadeDuration);

    public void OnSuspend() => _proceedManager?.OnSuspend();

    /// <summary>The back key never leaves a battle.</summary>
    public override bool TryBack()
    {
        _proceedManager?.OnBackKeyClick();
        return true;
    }

    public void Dispose()
    {
        if (IsDisposed) return;
        ApplicationManager.Instance.isNeverSleep = false;
        DisposeChildScenes();
        _proceedManager?.Dispose();
        BaseScene.instance?.HideBadNetworkNotification();
        (_proceedManager, loopingBackground, instance) = (null, null, null);
    }

    protected override void OnUpdate()
    {
        if (IsDisposed) return;
        TryCreateGameMaster();
        PerFrameUpdatable.UpdatePerFrame(_proceedManager, Engine.Time.Delta);
        if (_proceedManager is { logic.isFatalError: true }) RestartOnEmergency(isIntended: false, byWebsocketDisconnection: false);
        CheckSceneTransition();
    }

    protected override void Format()
    {
        shield.loadingShield.TryHide();
        // Only the way back to the title asks nobody, and who never got here.
        DebugUtil.Assert(IsDisposed || !_isEntered || sceneManager.GetActiveScene<TopScene>() != null, "Disposeを呼ばないでシーン破棄している!!BattleScene.RequestChangeSceneを経由してシーン遷移してね!");
        Dispose();
        _isEntered = false;
        base.Format();
    }

    protected override IEnumerable<string> GetSoundNames() => EnumerateManuallyLoadedSoundNames();

    BattleProceedManagerPve StartQuest(SceneParam param)
    {
        if (!param.isResume) GoogleAnalyticsManager.analytics.TrackEvent("start_pve", "", "start", 0);
        return new BattleProceedManagerPve(param.questBattleInfo, param.questId, param.choicedCharacterIds, this);
    }

    BattleProceedManagerGvg StartOnline(SceneParam param)
    {
        Engine.World.Find<AdjustManager>()?.SendTrackEvent(Const.AdjustStartGvGEventToken);
        if (!param.isResume) GoogleAnalyticsManager.analytics.TrackEvent("start_gvg", param.gvgType == GvgType.Gvg ? "Gvg" : "Arena", "start", 0);
        return new BattleProceedManagerGvg(param.battleId, param.battleStatus, param.gvgType, param.initPosCanBeSetUntil, this);
    }
}
