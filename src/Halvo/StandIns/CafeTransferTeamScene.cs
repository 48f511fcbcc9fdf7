namespace Halvo;

public sealed class CafeTransferTeamScene : UnbuiltScene
{
    public sealed record Param(object? transferInfo, string fromScene);
}
