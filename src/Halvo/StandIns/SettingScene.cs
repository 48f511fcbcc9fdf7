namespace Halvo;

public sealed class SettingScene : UnbuiltScene;
