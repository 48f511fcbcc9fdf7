using Ardun;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleScene : UnbuiltScene
{
    public sealed record ChildScenes(
        BattleStageScene stageScene, BattleControlPlayerWindow controlPlayerWindow, BattleActionButtonWindow actionButtonWindow,
        EmoticonMenuWindow? emoticonMenuWindow, BattleTutorialWindow? tutorialWindow);

    /// <summary>While a battle runs.</summary>
    public static BattleScene? instance { get; set; }

    public BattleProceedManager? proceedManager => null;

    public string? CriticalError { get; private set; }

    public static string? ConvertWinningRequirementToString(Battle.WinningRequirementType type, BattleLogic logic) => null;

    public bool IsTutorial() => false;

    public void ShowLoopingBackground(float fadeDuration) { }

    public void HideLoopingBackground(float fadeDuration) { }

    public void OnCriticalError(string message) => CriticalError = message;

    public void OnSuspend() { }

    public void RestartOnEmergency(bool isIntended, bool byWebsocketDisconnection) { }

    public void Retry() { }

    public void RequestChangeScene<T>(object? sceneParam) where T : SceneRootBase => sceneManager.ChangeScene<T>(sceneParam);

    public void RequestChangeToStoryScene(bool isCleared, bool isFirstTimeCleared) { }

    /// <summary>Opens a result window over the battle.</summary>
    public Operation<T> AddResultScene<T>(object? sceneParam) where T : SceneRootBase => throw new System.NotImplementedException();
}
