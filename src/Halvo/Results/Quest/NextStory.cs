using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The scenario after another one, of the same episode.</summary>
static class NextStory
{
    public static IStoryMasterData? Find(IStoryMasterData? story) => story switch
    {
        GameStoryMasterData game => MasterData.gamestorymasters.FirstOrDefault(row => row.gameStoryEpisodeMasterId == game.gameStoryEpisodeMasterId && row.scenarioNumber == game.scenarioNumber + 1),
        CharacterStoryMasterData character => MasterData.characterstorymasters.FirstOrDefault(
            row => row.characterStoryEpisodeSeriesId == character.characterStoryEpisodeSeriesId && row.scenarioNumber == character.scenarioNumber + 1),
        EventStoryMasterData events => MasterData.eventstorymasters.FirstOrDefault(
            row => row.eventStoryEpisodeMasterId == events.eventStoryEpisodeMasterId && row.scenarioNumber == events.scenarioNumber + 1),
        _ => null,
    };

    /// <summary>With what the battle's last picture hands over to; nothing for stories without a next one.</summary>
    public static BattleResumeScene.Param.Story? ToStart(IStoryMasterData next, UserStoryInfoResponse info) => next switch
    {
        GameStoryMasterData game => new(
            game.id < info.userGameStoryEpisodeInfo.FirstOrDefault(row => row.gameStoryEpisodeMasterId == game.gameStoryEpisodeMasterId)?.lastUnlockedGameStoryMasterId, game),
        CharacterStoryMasterData character => new(
            character.id < info.userCharacterStoryInfo.FirstOrDefault(row => row.characterMasterId == character.characterStoryEpisodeMasterData?.characterMasterId)?.lastUnlockedCharacterStoryMasterId, character),
        EventStoryMasterData events => new(
            events.id < info.userEventStoryEpisodeInfo.FirstOrDefault(row => row.eventStoryEpisodeMasterId == events.eventStoryEpisodeMasterId)?.lastUnlockedEventStoryMasterId, events),
        _ => null,
    };
}
