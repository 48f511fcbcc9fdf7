using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The goals of all scenarios of one episode, or of one character's story.</summary>
sealed class ChallengeInfo() : GetCall("story/challenge_info")
{
    public override object Answer(Request request)
    {
        var stories = new Stories(request.World, request.Player, request.Now);
        return new ChallengeInfoResponse { challengeInfo = Asked(request).ConvertAll(scenario => View(scenario, stories.Marks(scenario))) };
    }

    static List<Scenario> Asked(Request request)
    {
        var (input, scenarios) = (request.Input, request.Master.Scenarios);
        var (game, character) = (input.OptionalInt("game_story_episode_master_id"), input.OptionalInt("character_master_id"));
        var (happening, faction) = (input.OptionalInt("event_story_episode_master_id"), input.OptionalInt("faction_story_episode_master_id"));
        if (new[] { game, character, happening, faction }.Count(id => id != null) != 1) throw Refusal.Malformed();
        if (game != null) return scenarios.Episode(StoryKind.Game, game.Value);
        if (faction != null) return scenarios.Episode(StoryKind.Faction, faction.Value);
        if (character != null)
            return request.Master.Document.characterStoryEpisodeMasters.Where(episode => episode.characterMasterId == character)
                .SelectMany(episode => scenarios.Episode(StoryKind.Character, episode.characterStoryEpisodeSeriesId)).ToList();
        var row = request.Master.Document.eventStoryEpisodeMasters.Find(row => row.id == happening) ?? throw Refusal.Malformed();
        return Term.IsOpen(row, request.Now) ? scenarios.Episode(StoryKind.Event, row.id) : throw new Refusal(Error.EventOver);
    }

    static ChallengeInfoData View(Scenario scenario, StoryProgress.Marks? marks) => new()
    {
        gameStoryMasterId = scenario.Kind == StoryKind.Game ? scenario.Id : null,
        characterStoryMasterId = scenario.Kind == StoryKind.Character ? scenario.Id : null,
        eventStoryMasterId = scenario.Kind == StoryKind.Event ? scenario.Id : null,
        factionStoryMasterId = scenario.Kind == StoryKind.Faction ? scenario.Id : null,
        isFirstChallengeCleared = marks is { IsCleared: true },
        isSecondChallengeCleared = marks is { Second: true },
        isThirdChallengeCleared = marks is { Third: true },
        dailyRewardCount = -1,
    };
}
