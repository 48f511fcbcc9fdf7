namespace Halvo;

public sealed class MyTeamScene : UnbuiltScene;
