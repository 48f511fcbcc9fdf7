/*
 * Keeps the progress marks of the stories on the device as ids, which the getters turn into master
 * data rows on each call. Obtain hands out the one instance registered with the SceneManager, so
 * everybody reads and changes the same object. The update methods for stories move a mark only
 * forward, and call Save only when something has changed.
 */
using System.Collections.Generic;
using Ardun.Data;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What this device remembers of the stories: how far they were begun, and two lessons that come only once.</summary>
public sealed class StoryState : HalvoStateBase
{
    const string Key = "default";

    public int playedGameStoryId { get; set; }

    public int playedEventStoryId { get; set; }

    public bool isTutorialForAutoPassed { get; set; }

    public bool isTutorialForPinPassed { get; set; }

    /// <summary>The scenario begun last, for each character.</summary>
    public List<CharacterStoryStatus> characterStoryStatusList { get; set; } = [];

    public static StoryState Obtain()
    {
        // A registered state wins over the saved one. Without the registration below, each caller
        // would restore a copy of its own, and one copy's Save would lack the changes of another.
        var scenes = Managers.Get<SceneManager>();
        if (scenes.IsStateRegistered<StoryState>()) return scenes.GetState<StoryState>();
        var state = RestoreOrNull<StoryState>(Key, "ストーリーの進行情報を読み込めませんでした") ?? new StoryState();
        scenes.RegisterState(state);
        return state;
    }

    public GameStoryMasterData? GetPlayedGameStoryData() => GameStoryMasterData.Get(playedGameStoryId);

    public EventStoryMasterData? GetPlayedEventStoryData() => EventStoryMasterData.Get(playedEventStoryId);

    /// <summary>
    /// A character without an entry in the list leads to a null id here, not to an exception.
    /// </summary>
    public CharacterStoryMasterData? GetPlayedCharacterStoryData(int characterMasterId) =>
        CharacterStoryMasterData.Get(characterStoryStatusList.Find(status => status.characterMasterId == characterMasterId)?.characterStoryMasterId);

    /// <summary>Going back to an earlier scenario changes nothing.</summary>
    public void UpdateLatestGameStoryMasterId(GameStoryMasterData story)
    {
        // Episodes are compared first, scenarios second: (2, 1) is later than (1, 9). An equal
        // place returns too, so a repeated scenario is not saved again. If the remembered id has
        // no row, the new story is taken as it is.
        if (GetPlayedGameStoryData() is { } played && Place(played).CompareTo(Place(story)) >= 0) return;
        playedGameStoryId = story.id;
        Save();

        static (int, int) Place(GameStoryMasterData story) => (story.gameStoryEpisodeMasterData?.episodeNumber ?? 0, story.scenarioNumber);
    }

    public void UpdateLatestEventStoryMasterId(EventStoryMasterData story)
    {
        // Without a remembered row, or with one whose episode is not found, there is nothing to
        // compare and the story is accepted.
        if (GetPlayedEventStoryData() is { eventStoryEpisodeMasterData: { } episode } played)
        {
            // Scenario numbers count only within one episode; between episodes IsLaterThan decides
            // for the present time. A story without its episode is never later.
            var isLater = played.eventStoryEpisodeMasterId == story.eventStoryEpisodeMasterId
                ? story.scenarioNumber > played.scenarioNumber
                : story.eventStoryEpisodeMasterData?.IsLaterThan(episode, DateTimeUtil.Now) == true;
            if (!isLater) return;
        }
        playedEventStoryId = story.id;
        Save();
    }

    public void UpdatePlayedCharacterStory(int characterMasterId, int characterStoryMasterId)
    {
        var status = characterStoryStatusList.Find(status => status.characterMasterId == characterMasterId);
        // The first scenario of a character adds an entry. After that Update decides, and its
        // false skips the Save.
        if (status == null) characterStoryStatusList.Add(new CharacterStoryStatus { characterMasterId = characterMasterId, characterStoryMasterId = characterStoryMasterId });
        else if (!status.Update(characterStoryMasterId)) return;
        Save();
    }

    public void ClickedAutoTypeButtonForTutorial()
    {
        isTutorialForAutoPassed = true;
        Save();
    }

    public void ReadPinForTutorial()
    {
        isTutorialForPinPassed = true;
        Save();
    }

    public override IResumable Resume() => this;

    public override void Dispose() { }

    public sealed class CharacterStoryStatus
    {
        public int characterMasterId { get; set; }

        public int characterStoryMasterId { get; set; }

        /// <summary>Takes a later scenario; false for any other.</summary>
        public bool Update(int storyId)
        {
            // The new id must belong to a row strictly later than the remembered one. If the
            // remembered id has no row, any id replaces it.
            if (CharacterStoryMasterData.Get(characterStoryMasterId) is { } played && (CharacterStoryMasterData.Get(storyId) is not { } story || story <= played)) return false;
            characterStoryMasterId = storyId;
            return true;
        }
    }
}
