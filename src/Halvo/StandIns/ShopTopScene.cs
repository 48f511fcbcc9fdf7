namespace Halvo;

public sealed class ShopTopScene : UnbuiltScene;
