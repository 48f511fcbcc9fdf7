namespace Halvo;

public sealed class TutorialLoadingScene : UnbuiltScene;
