using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class StoryInfo() : PostCall("user/story_info")
{
    public override object Answer(Request request)
    {
        var stories = new Stories(request.World, request.Player, request.Now);
        return new UserStoryInfoResponse
        {
            userGameStoryEpisodeInfo = stories.GameEpisodes().Select(episode => (episode.id, Last: stories.LastUnlocked(StoryKind.Game, episode.id)))
                .Where(episode => episode.Last != null).Select(episode => new UserGameStoryInfoData
                {
                    gameStoryEpisodeMasterId = episode.id,
                    lastUnlockedGameStoryMasterId = episode.Last!.Id,
                    isCleared = stories.IsCleared(episode.Last),
                }).ToList(),
            userCharacterStoryInfo = request.Master.Characters.All.Select(character => Character(request, stories, character.id)).ToList(),
            userEventStoryEpisodeInfo = stories.EventEpisodes().Select(episode => (episode.id, Last: stories.LastUnlocked(StoryKind.Event, episode.id)))
                .Where(episode => episode.Last != null).Select(episode => new UserEventStoryEpisodeInfoData
                {
                    eventStoryEpisodeMasterId = episode.id,
                    lastUnlockedEventStoryMasterId = episode.Last!.Id,
                    isCleared = stories.IsCleared(episode.Last),
                }).ToList(),
        };
    }

    static UserCharacterStoryInfoData Character(Request request, Stories stories, int masterId)
    {
        var fighter = request.Player.Characters.Find(fighter => fighter.MasterId == masterId);
        var last = request.Master.Document.characterStoryEpisodeMasters.Where(episode => episode.characterMasterId == masterId && stories.IsOpen(episode))
            .Select(episode => episode.characterStoryEpisodeSeriesId).Order().Select(series => stories.LastUnlocked(StoryKind.Character, series)).LastOrDefault();
        return new UserCharacterStoryInfoData
        {
            characterMasterId = masterId,
            lastUnlockedCharacterStoryMasterId = last?.Id ?? 0,
            isCleared = last != null && stories.IsCleared(last),
            unlockedLimitBreakLevel = fighter?.UnlockedLimitBreakLevel ?? 0,
            isGot = fighter != null,
        };
    }
}
