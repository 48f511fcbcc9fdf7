using System;
using System.Collections;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Every way out of a battle. Once it is to be entered anew, nothing else counts.</summary>
public sealed partial class BattleScene
{
    bool _restartRequested, _changeSceneRequestedToStoryScene, _isCleared, _isFirstTimeCleared;
    Type? _changeSceneRequestType;
    object? _changeSceneParam;

    /// <summary>What threw the player out.</summary>
    public string? criticalError { get; private set; }

    /// <summary>The last wish of a frame counts.</summary>
    public void RequestChangeScene<T>(object? sceneParam) where T : SceneRootBase
    {
        if (!_restartRequested) (_changeSceneRequestType, _changeSceneParam) = (typeof(T), sceneParam);
    }

    /// <summary>Back to where the quest was begun.</summary>
    public void RequestChangeToStoryScene(bool isCleared, bool isFirstTimeCleared)
    {
        if (!_restartRequested) (_changeSceneRequestedToStoryScene, _isCleared, _isFirstTimeCleared) = (true, isCleared, isFirstTimeCleared);
    }

    /// <summary>The battle goes on, on a new screen that has learned everything from the server.</summary>
    public void RestartOnEmergency(bool isIntended, bool byWebsocketDisconnection)
    {
        if (_restartRequested || IsDisposed) return;
        if (!isIntended && !byWebsocketDisconnection)
            DebugUtil.ReportBug(_proceedManager is { logic.isFatalError: true }
                ? "Logic層で回復不能なエラーが発生したのでRestartOnEmergencyが呼ばれた!" : "おそらくはバグによる不整合によってRestartOnEmergencyが呼ばれた!");
        _restartRequested = true;
        StartRoutine(CoGotoResume(forRetry: false));
    }

    /// <summary>The same quest from its beginning.</summary>
    public void Retry()
    {
        if (_restartRequested || IsDisposed || _sceneParam?.battleType != Battle.Type.Pve) return;
        _restartRequested = true;
        StartRoutine(CoGotoResume(forRetry: true));
    }

    /// <summary>The server does not know the battle any more. Every call says so, the player hears it once.</summary>
    public void OnCriticalError(string message)
    {
        if (criticalError != null) return;
        criticalError = message;
        if (IsDisposed) return;
        Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle("エラー").SetMessage(message).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk)
            .OnClose(() => RestartOnEmergency(isIntended: false, byWebsocketDisconnection: false)).Open();
    }

    IEnumerator CoGotoResume(bool forRetry)
    {
        var questId = _proceedManager!.logic.questId;
        if (forRetry) _proceedManager.logic.Retire();
        yield return WaitFrameEnd.Instance;
        var picture = new Sprite(Screen.Capture());
        while (sceneManager.currentMainScene != typeof(BattleScene)) yield return null;
        (_changeSceneRequestType, _changeSceneParam) = (typeof(BattleResumeScene), new BattleResumeScene.Param(questId, picture, forRetry, null));
    }

    void CheckSceneTransition()
    {
        if (sceneManager.isChanging) return;
        if (_changeSceneRequestType is { } next)
        {
            _changeSceneRequestType = null;
            Dispose();
            sceneManager.ChangeScene(next, _changeSceneParam, isAddHistory: false);
        }
        else if (_changeSceneRequestedToStoryScene)
        {
            _changeSceneRequestedToStoryScene = false;
            Dispose();
            StorySceneUtil.ChangeSceneAfterStoryFinished(_sceneParam!.questId, _isCleared, _isFirstTimeCleared);
        }
    }
}
