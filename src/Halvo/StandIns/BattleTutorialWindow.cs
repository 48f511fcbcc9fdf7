namespace Halvo;

public sealed class BattleTutorialWindow : SceneRoot
{
    public void SetupAfterGameMasterInitialized(BattleGameMaster gameMaster) { }

    public void Dispose() { }
}
