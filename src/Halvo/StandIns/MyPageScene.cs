namespace Halvo;

public sealed class MyPageScene;
