namespace Halvo;

public sealed class EventPageGachaTabScene : UnbuiltScene, ILinkTarget
{
    public static object? ReadLink(string? text, object? from) => text;
}
