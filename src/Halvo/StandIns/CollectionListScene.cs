namespace Halvo;

public sealed class CollectionListScene : UnbuiltScene
{
    public sealed record Param(long collectionId, string fromScene, object? fromSceneParam);
}
