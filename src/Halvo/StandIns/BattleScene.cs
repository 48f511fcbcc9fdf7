namespace Halvo;

public sealed partial class BattleScene : UnbuiltScene
{
    public static BattleScene? instance { get; set; }

    public BattleProceedManager? proceedManager => null;

    public string? CriticalError { get; private set; }

    public void OnCriticalError(string message) => CriticalError = message;

    public void OnSuspend() { }

    public void RequestChangeScene<T>(object? sceneParam) where T : SceneRootBase => sceneManager.ChangeScene<T>(sceneParam);
}
