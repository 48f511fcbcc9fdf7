namespace Halvo;

public sealed class StoryEventEpisodeScene : UnbuiltScene, ILinkTarget
{
    public static object ReadLink(string? text, object? from) =>
        new StoryEventEpisodeSceneParam(string.IsNullOrEmpty(text) ? null : HalvoSceneChanger.ReadNumber(text, "エピソード"), null, null, HalvoSceneChanger.From, from);
}
