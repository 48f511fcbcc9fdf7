namespace Halvo;

public sealed class EquipItemListScene : UnbuiltScene;
