namespace Halvo;

public sealed class BattleMatchingScene : UnbuiltScene
{
    public sealed record SceneParam(long? roomId);
}
