namespace Halvo;

public sealed class TopMenuWindow : SceneRoot
{
    public sealed record Param(bool isUserRegistered);
}
