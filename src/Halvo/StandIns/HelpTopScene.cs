namespace Halvo;

public sealed class HelpTopScene : SceneRoot
{
    public enum FromSceneType { Default = 0, Top = 1, SeasonDetail = 2 }

    public sealed record Param(int helpId, FromSceneType fromSceneType, string fromScene);
}
