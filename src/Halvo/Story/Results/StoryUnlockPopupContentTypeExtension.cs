using System;

namespace Halvo;

public static class StoryUnlockPopupContentTypeExtension
{
    public static string GetTitle(this StoryUnlockPopupContentType type) => type switch
    {
        StoryUnlockPopupContentType.Character => "キャラクター開放",
        StoryUnlockPopupContentType.CharacterStory => "ストーリー開放",
        StoryUnlockPopupContentType.LimitBreak => "覚醒可能",
        _ => throw new ArgumentException("Undefined Type."),
    };

    public static string GetMessageFormat(this StoryUnlockPopupContentType type) => type switch
    {
        StoryUnlockPopupContentType.Character => "{0} が使用可能に\nなりました",
        StoryUnlockPopupContentType.CharacterStory => "{0} のキャラストーリーが\n開放されました",
        StoryUnlockPopupContentType.LimitBreak => "{0} が覚醒可能になりました",
        _ => throw new ArgumentException("Undefiend type."),
    };
}
