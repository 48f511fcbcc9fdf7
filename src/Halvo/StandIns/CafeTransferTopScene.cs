namespace Halvo;

public sealed class CafeTransferTopScene : UnbuiltScene;
