namespace Halvo;

public sealed class CollectionTopScene : UnbuiltScene;
