namespace Halvo;

public sealed class GachaTopScene : UnbuiltScene
{
    public sealed record Param(int gachaId, string fromScene, object? fromSceneParam, bool notFetchUserGachaDraw);
}
