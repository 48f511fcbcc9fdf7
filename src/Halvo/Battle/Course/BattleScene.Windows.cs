/*
 * Opens the windows of a battle, waits for them and takes them down again. InitWithParam calls
 * AddChildScenes, then OnUpdate calls TryCreateGameMaster every frame until the required windows
 * are there. Only then are they bundled in _childScenes and handed to the proceed manager.
 * DisposeChildScenes releases the bundle, and DestroyChildScenes goes on to remove the scenes
 * themselves.
 */
using System;
using Ardun;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The windows that make up a battle, and those that come over it.</summary>
public sealed partial class BattleScene
{
    /// <summary>
    /// The emoticon window is null in a quest, the tutorial window outside a tutorial quest.
    /// </summary>
    public sealed record ChildScenes(
        BattleStageScene stageScene, BattleControlPlayerWindow controlPlayerWindow, BattleActionButtonWindow actionButtonWindow,
        EmoticonMenuWindow? emoticonMenuWindow, BattleTutorialWindow? tutorialWindow);

    ChildScenes? _childScenes;
    /// <summary>
    /// Stays true after _childScenes is cleared. OnUpdate keeps calling TryCreateGameMaster while a
    /// result is shown, and without this flag it could build a second game master.
    /// </summary>
    bool _hadChildScenes;

    /// <summary>Opens a result window over the battle.</summary>
    public Operation<T> AddResultScene<T>(object? sceneParam) where T : SceneRootBase
    {
        var source = new OperationCompletionSource<T>();
        // The scene is looked up inside the callback, so the operation completes only when
        // AddScene reports back.
        sceneManager.AddScene<T>(() => source.SetResult(sceneManager.GetScene<T>()!), sceneParam);
        return source.Operation;
    }

    public void AddOrdealScene(Action onClosed, OrdealMissionInfoData missionInfo)
    {
        // With the feature switched off onClosed runs at once, so a caller waiting for it still
        // goes on.
        if (FeatureSwitch.Ordeal.IsEnable()) OrdealPopupScene.Open(sceneManager, OrdealPopupScene.DisplayType.Progress, onClosed, 0, missionInfo);
        else onClosed();
    }

    /// <summary>The result takes the whole screen.</summary>
    public void DestroyChildScenes()
    {
        // Keeps hold of the bundle, because DisposeChildScenes clears the field and the optional
        // windows are still checked below.
        if (_childScenes is not { } scenes) return;
        DisposeChildScenes();
        sceneManager.DestroyScene<BattleActionButtonWindow>();
        sceneManager.DestroyScene<BattleStageScene>();
        sceneManager.DestroyScene<BattleControlPlayerWindow>();
        if (scenes.emoticonMenuWindow != null) sceneManager.DestroyScene<EmoticonMenuWindow>();
        if (scenes.tutorialWindow != null) sceneManager.DestroyScene<BattleTutorialWindow>();
    }

    void DisposeChildScenes()
    {
        // Dispose also comes here after DestroyChildScenes; the null field then makes the second
        // call do nothing.
        if (_childScenes is not { } scenes) return;
        _proceedManager?.gameMaster?.Dispose3dObjects();
        scenes.actionButtonWindow.Dispose();
        scenes.stageScene.Dispose();
        scenes.controlPlayerWindow.Dispose();
        scenes.emoticonMenuWindow?.Dispose();
        scenes.tutorialWindow?.Dispose();
        _childScenes = null;
    }

    void AddChildScenes(Battle.Type battleType)
    {
        sceneManager.AddScene<BattleStageScene>();
        sceneManager.AddScene<BattleControlPlayerWindow>();
        sceneManager.AddScene<BattleActionButtonWindow>();
        if (battleType == Battle.Type.Gvg)
        {
            sceneManager.AddScene<EmoticonMenuWindow>();
            sceneManager.AddScene<BattleGvgAssetWindow>();
        }
        else sceneManager.AddScene<BattlePveAssetWindow>();
        if (IsTutorial()) sceneManager.AddScene<BattleTutorialWindow>();
    }

    /// <summary>As soon as every window has been loaded.</summary>
    void TryCreateGameMaster()
    {
        if (_hadChildScenes || _proceedManager == null) return;
        var isOnline = _sceneParam!.battleType == Battle.Type.Gvg;
        var (quest, online) = (sceneManager.GetScene<BattlePveAssetWindow>(), sceneManager.GetScene<BattleGvgAssetWindow>());
        var (emoticons, tutorial) = (sceneManager.GetScene<EmoticonMenuWindow>(), sceneManager.GetScene<BattleTutorialWindow>());
        if (sceneManager.GetScene<BattleStageScene>() is not { isInitialized: true } stage || sceneManager.GetScene<BattleControlPlayerWindow>() is not { isInitialized: true } control
            || sceneManager.GetScene<BattleActionButtonWindow>() is not { isInitialized: true } buttons) return;
        // An online battle waits for its emoticon and asset windows, a quest for its own asset
        // window alone. Whatever is missing is looked for again next frame.
        if (isOnline ? emoticons == null || online == null : quest == null) return;
        if (IsTutorial() && tutorial == null) return;
        control.overlay.SetAssetWindow(quest, online);
        _childScenes = new ChildScenes(stage, control, buttons, isOnline ? emoticons : null, IsTutorial() ? tutorial : null);
        _hadChildScenes = true;
        _proceedManager.CreateGameMaster(_childScenes);
    }
}
