/*
 * Names the kinds of character story episode; numbering starts at 1, so a default of 0 matches
 * none.
 */
namespace Halvo.Models.Data;

public static class CharacterStory
{
    public enum EpisodeType { None = 1, AcquireCharacter = 2, LimitBreakCharacterFirst = 3, LimitBreakCharacterSecond = 4 }
}
