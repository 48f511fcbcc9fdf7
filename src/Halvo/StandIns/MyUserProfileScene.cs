namespace Halvo;

public sealed class MyUserProfileScene : UnbuiltScene;
