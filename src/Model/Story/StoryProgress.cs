/*
 * Records how far a player has come in the stories, per main story episode, per character and per
 * event episode. A record stores ids, and its lookups turn them into master rows that may be null.
 * The last unlocked id covers what lies before it: at 12, scenarios of that story below 12 count
 * as cleared. Whether 12 itself is cleared cannot be read from the id.
 */
namespace Halvo.Models.Data;

public class UserGameStoryInfoData
{
    public int gameStoryEpisodeMasterId { get; set; }
    public int lastUnlockedGameStoryMasterId { get; set; }
    public bool isCleared { get; set; }

    public GameStoryEpisodeMasterData? gameStoryEpisodeMasterData => GameStoryEpisodeMasterData.Get(gameStoryEpisodeMasterId);
    public GameStoryMasterData? lastUnlockedGameStoryMasterData => GameStoryMasterData.Get(lastUnlockedGameStoryMasterId);
}

/// <summary>
/// Progress is kept per character, not per series, so the last unlocked scenario is what leads to
/// the current series.
/// </summary>
public class UserCharacterStoryInfoData
{
    public int characterMasterId { get; set; }
    public int lastUnlockedCharacterStoryMasterId { get; set; }
    public bool isCleared { get; set; }
    public int unlockedLimitBreakLevel { get; set; }
    public bool isGot { get; set; }

    public CharacterMasterData? characterMasterData => CharacterMasterData.Get(characterMasterId);
    public CharacterStoryMasterData? lastUnlockedCharacterStoryMasterData => CharacterStoryMasterData.Get(lastUnlockedCharacterStoryMasterId);
}

public class UserEventStoryEpisodeInfoData
{
    public int eventStoryEpisodeMasterId { get; set; }
    public int lastUnlockedEventStoryMasterId { get; set; }
    public bool isCleared { get; set; }

    public EventStoryEpisodeMasterData? eventStoryEpisodeMasterData => EventStoryEpisodeMasterData.Get(eventStoryEpisodeMasterId);
    public EventStoryMasterData? lastUnlockedEventStoryMasterData => EventStoryMasterData.Get(lastUnlockedEventStoryMasterId);
}

/// <summary>
/// Has the same three values as UserEventStoryEpisodeInfoData but no lookups; the two types are
/// unrelated and cannot stand in for each other.
/// </summary>
public class UserEventStoryInfoData
{
    public int eventStoryEpisodeMasterId { get; set; }
    public int lastUnlockedEventStoryMasterId { get; set; }
    public bool isCleared { get; set; }
}
