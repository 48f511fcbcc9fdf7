namespace Halvo;

public sealed class CollectionTopScene : UnbuiltScene
{
    public sealed record Param(string fromScene, object? fromSceneParam);
}
