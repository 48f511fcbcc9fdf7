using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattlePveStart
{
    /// <summary>The player has been past this quest's scenario.</summary>
    public static bool IsCleared(UserStoryInfoResponse response, int questId)
    {
        StorySceneUtil.FindStoryByQuestId(out var game, out var character, out var events, out _, questId);
        if (game != null)
            return response.userGameStoryEpisodeInfo?.Any(info => info.gameStoryEpisodeMasterId == game.gameStoryEpisodeMasterId
                && (info.isCleared || game.scenarioNumber < info.lastUnlockedGameStoryMasterData?.scenarioNumber)) == true;
        if (character != null)
            return response.userCharacterStoryInfo?.Any(info => info.characterMasterId == character.characterStoryEpisodeMasterData?.characterMasterId
                && (info.isCleared || info.lastUnlockedCharacterStoryMasterData is { } last && character.scenarioNumber < last.scenarioNumber
                    && character.characterStoryEpisodeSeriesId <= last.characterStoryEpisodeSeriesId)) == true;
        return events != null && response.userEventStoryEpisodeInfo?.Any(info => info.eventStoryEpisodeMasterId == events.eventStoryEpisodeMasterId
            && (info.isCleared || events.scenarioNumber < info.lastUnlockedEventStoryMasterData?.scenarioNumber)) == true;
    }
}
