using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Somebody's own story as the player sees it.</summary>
/// <param name="userCharacterData">Null if the player does not have this character.</param>
public sealed record UserCharacterStoryData(
    CharacterMasterData characterData, CharacterLargeData? userCharacterData, bool isSelectable, bool isGotCharacter, bool isCleared, int unlockLimitBreakLevel,
    List<UserEpisodeData<CharacterStoryEpisodeMasterData, CharacterStoryMasterData>> userEpisodeDatas)
{
    public int characterMasterId => characterData.id;

    public bool hasNewScenario => userEpisodeDatas.Exists(static episode => episode.hasNewScenario);
}
