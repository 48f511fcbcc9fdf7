namespace Halvo;

public sealed class BattleTutorialWindow : SceneRoot
{
    System.Action? conversation;

    public void SetupAfterGameMasterInitialized(BattleGameMaster gameMaster) { }

    public void SetupConversation(System.Action onComplete) => conversation = onComplete;

    public void PlayConversation() => conversation?.Invoke();

    public void Dispose() { }
}
