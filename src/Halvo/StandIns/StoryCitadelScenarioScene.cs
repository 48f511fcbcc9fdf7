namespace Halvo;

public sealed class StoryCitadelScenarioScene : UnbuiltScene;
