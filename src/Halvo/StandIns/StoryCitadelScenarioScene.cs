namespace Halvo;

public sealed class StoryCitadelScenarioScene : UnbuiltScene, ILinkTarget
{
    public static object ReadLink(string? text, object? from) => new StoryFactionScenarioSceneParam(null, null);
}
