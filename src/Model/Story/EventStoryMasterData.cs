namespace Halvo.Models.Data;

/// <summary>A scenario of an event's story.</summary>
public class EventStoryMasterData : StoryMasterRow<EventStoryMasterData>
{
    public int eventStoryEpisodeMasterId { get; set; }
    public bool isSpecial { get; set; }  // waits for all goals of the scenarios before it
    public int? unlockCharacterStoryMasterId { get; set; }

    public EventStoryEpisodeMasterData? eventStoryEpisodeMasterData => EventStoryEpisodeMasterData.Get(eventStoryEpisodeMasterId);

    public override string episodeTitle => eventStoryEpisodeMasterData!.title;

    /// <inheritdoc cref="GameStoryMasterData.unlockCharacterId"/>
    public int? unlockCharacterId => CharacterStoryMasterData.Get(unlockCharacterStoryMasterId)?.characterStoryEpisodeMasterData?.characterMasterId;

    protected override IStoryChallengeMasterData? FindChallenge(int? challengeId) => EventStoryChallengeMasterData.Get(challengeId);
}
