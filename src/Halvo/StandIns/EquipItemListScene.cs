namespace Halvo;

public sealed class EquipItemListScene : SceneRoot;
