using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>All scenarios with their rewards, each episode in playing order.</summary>
sealed class Scenarios
{
    readonly Dictionary<(StoryKind, int), Scenario> byId;
    readonly Dictionary<(StoryKind, int), Product> challenges;
    readonly ILookup<(StoryKind, int), Scenario> episodes;

    public Scenarios(ClientDataJsonResponse document)
    {
        IEnumerable<Scenario> all =
        [
            .. document.gameStoryMasters.Select(row => new Scenario(StoryKind.Game, row.id, row.gameStoryEpisodeMasterId, row.unlockCharacterStoryMasterId, row)),
            .. document.characterStoryMasters.Select(row => new Scenario(StoryKind.Character, row.id, row.characterStoryEpisodeSeriesId, null, row)),
            .. document.eventStoryMasters.Select(row => new Scenario(StoryKind.Event, row.id, row.eventStoryEpisodeMasterId, row.unlockCharacterStoryMasterId, row)),
            .. document.factionStoryMasters.Select(row => new Scenario(StoryKind.Faction, row.id, row.factionStoryEpisodeMasterId, null, row)),
        ];
        byId = all.ToDictionary(row => (row.Kind, row.Id));
        episodes = all.OrderBy(row => row.Row.scenarioNumber).ToLookup(row => (row.Kind, row.Episode));
        challenges = new Dictionary<(StoryKind, int), Product>();
        foreach (var row in document.gameStoryChallengeMasters) challenges[(StoryKind.Game, row.id)] = row;
        foreach (var row in document.characterStoryChallengeMasters) challenges[(StoryKind.Character, row.id)] = row;
        foreach (var row in document.eventStoryChallengeMasters) challenges[(StoryKind.Event, row.id)] = row;
        foreach (var row in document.factionStoryChallengeMasters) challenges[(StoryKind.Faction, row.id)] = row;
    }

    public Scenario? Find(StoryKind kind, int id) => byId.GetValueOrDefault((kind, id));

    public List<Scenario> Episode(StoryKind kind, int episode) => episodes[(kind, episode)].ToList();

    public Product? Reward(StoryKind kind, int? challengeId) => challengeId is { } id ? challenges.GetValueOrDefault((kind, id)) : null;
}
