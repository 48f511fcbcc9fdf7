/*
 * Builds four lists of episodes, one for each kind of story, and holds them without following
 * later changes. The constructor obtains StoryState once and passes it to the readers that need
 * it. Game and event episodes go through Progress, which turns the last unlocked number into marks
 * for each scenario; character stories are compared row by row in Read, as their progress runs
 * across episodes. Faction stories need no report at all.
 */
using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

/// <summary>
/// How far the player has come in the stories of all four kinds, at one moment: what the server reports, what this device remembers,
/// and the master data together. Whoever needs it makes a new one.
/// </summary>
public sealed class UserStoryData
{
    public UserStoryData(UserStoryInfoResponse info)
    {
        var state = StoryState.Obtain();
        userGameEpisodeDatas = ReadGame(info, FindNext(state));
        userCharacterStoryDatas = ReadCharacters(info, state);
        userEventEpisodeDatas = ReadEvents(info);
        // No progress is kept for faction stories: each episode and scenario is playable and
        // cleared, and none is new.
        userFactionEpisodeDatas = [.. MasterData.factionstoryepisodemasters.OrderByDescending(static episode => episode.episodeNumber).Select(static episode =>
            new UserEpisodeData<FactionStoryEpisodeMasterData, FactionStoryMasterData>(
                episode, episode.episodeNumber, true, true, episode.factionStoryMasterDatas.ConvertAll(static row => new UserScenarioData<FactionStoryMasterData>(row, false, true, true))))];
    }

    public List<UserEpisodeData<GameStoryEpisodeMasterData, GameStoryMasterData>> userGameEpisodeDatas { get; }

    /// <summary>In the order in which they are listed.</summary>
    public List<UserCharacterStoryData> userCharacterStoryDatas { get; }

    /// <summary>Only those whose time has come, the latest first.</summary>
    public List<UserEpisodeData<EventStoryEpisodeMasterData, EventStoryMasterData>> userEventEpisodeDatas { get; }

    /// <summary>The latest season first. What is published is up to who shows it.</summary>
    public List<UserEpisodeData<FactionStoryEpisodeMasterData, FactionStoryMasterData>> userFactionEpisodeDatas { get; }

    /// <summary>The scenario behind the one that was begun last.</summary>
    static GameStoryMasterData? FindNext(StoryState state)
    {
        // After 2-5 comes 2-6, or 3-1 if episode 2 has no sixth scenario. Null means that neither
        // exists, so the player has begun the last one there is.
        if (state.GetPlayedGameStoryData() is { gameStoryEpisodeMasterData: { } episode } played)
            return GameStoryMasterData.GetByNumber(episode.episodeNumber, played.scenarioNumber + 1) ?? GameStoryMasterData.GetByNumber(episode.episodeNumber + 1, 1);
        // Nothing begun yet, or the remembered row or its episode is not found: the story starts
        // at 1-1.
        var first = GameStoryMasterData.GetByNumber(1, 1);
        Debug.Assert(first != null, "ゲームストーリーマスターエラー：EpisodeNumber:1, ScenarioNumber:1 のデータが存在しません。マスターデータを確認してください");
        return first;
    }

    static List<UserEpisodeData<GameStoryEpisodeMasterData, GameStoryMasterData>> ReadGame(UserStoryInfoResponse info, GameStoryMasterData? next)
    {
        var episodes = new List<UserEpisodeData<GameStoryEpisodeMasterData, GameStoryMasterData>>();
        // The first episode is open without conditions; each later one opens when the one before
        // it is cleared. This is carried along the loop, so the episodes must come by ascending
        // number.
        var isOpen = true;
        foreach (var episode in MasterData.gamestoryepisodemasters.OrderBy(static row => row.episodeNumber))
        {
            var known = info.userGameStoryEpisodeInfo.Find(row => row.gameStoryEpisodeMasterId == episode.id);
            // An episode the server does not report has a null number and is not cleared, which
            // leaves at most its first scenario playable.
            var progress = new Progress(known?.lastUnlockedGameStoryMasterData?.scenarioNumber, known is { isCleared: true }, isOpen);
            // Without a next scenario this is false for the whole list, so nothing is new and next
            // is not touched in the lambda below.
            var mayBeNew = next != null && episode.episodeNumber >= next.gameStoryEpisodeMasterData!.episodeNumber;
            episodes.Add(new(episode, episode.episodeNumber, isOpen, progress.IsCleared, episode.gameStoryMasterDatas.ConvertAll(row =>
                progress.Of(row, row.scenarioNumber, mayBeNew && row.scenarioNumber >= next!.scenarioNumber))));
            isOpen = progress.IsCleared;
        }
        return episodes;
    }

    static List<UserEpisodeData<EventStoryEpisodeMasterData, EventStoryMasterData>> ReadEvents(UserStoryInfoResponse info)
    {
        var episodes = new List<UserEpisodeData<EventStoryEpisodeMasterData, EventStoryMasterData>>();
        // Taken once, so that all episodes are judged at the same moment.
        var now = DateTimeUtil.Now;
        foreach (var episode in MasterData.eventstoryepisodemasters.Where(row => row.IsOpen(now)).OrderByDescending(static row => row.startAt).ThenBy(static row => row.episodeNumber).ThenBy(static row => row.id))
        {
            // The chain of the game story, but within an event: the first episode listed of an
            // event is open, a following one only if the entry just before it is cleared. It looks
            // at nothing but the last entry added, so it depends on the sorting above.
            var isOpen = episodes.Count == 0 || episodes[^1].episodeData.eventMasterId != episode.eventMasterId || episodes[^1].isClearedEpisode;
            var known = info.userEventStoryEpisodeInfo.Find(row => row.eventStoryEpisodeMasterId == episode.id);
            var progress = new Progress(known?.lastUnlockedEventStoryMasterData?.scenarioNumber, known is { isCleared: true }, isOpen);
            // The false means that event scenarios are never marked as new.
            episodes.Add(new(episode, episode.episodeNumber, isOpen, progress.IsCleared, episode.eventStoryMasterDatas.ConvertAll(row => progress.Of(row, row.scenarioNumber, false))));
        }
        return episodes;
    }

    static List<UserCharacterStoryData> ReadCharacters(UserStoryInfoResponse info, StoryState state)
    {
        var stories = new List<UserCharacterStoryData>();
        var scenarios = MasterData.characterstorymasters.OrderBy(static row => row.scenarioNumber).ToLookup(static row => row.characterStoryEpisodeSeriesId);
        var all = MasterData.characterstoryepisodemasters.GroupBy(static row => row.characterMasterId)
            .Select(static episodes => (Character: CharacterMasterData.Get(episodes.Key), Episodes: episodes)).Where(static story => story.Character != null).OrderBy(static story => story.Character!.storySortOrder);
        // Characters come by storySortOrder; those without master data were dropped before, which
        // is why the null checks are waived in the loop.
        foreach (var (character, episodes) in all)
        {
            var owned = MyUserData.Instance?.characters.Find(mine => mine.characterMasterId == character!.id);
            // Who has nothing to tell yet is reported without a scenario.
            var known = info.userCharacterStoryInfo.Find(row => row.characterMasterId == character!.id && row.lastUnlockedCharacterStoryMasterData != null);
            if (known == null && owned == null && !IsTold(character!.id)) continue;
            // A character reported as got should also be among the player's own. Without that, the
            // entry would say isGotCharacter and still carry no userCharacterData.
            Debug.Assert(known is not { isGot: true } || owned != null, "獲得済みキャラクターデータが見つかりません。");
            stories.Add(Read(character!, owned, known, state.GetPlayedCharacterStoryData(character!.id), [.. episodes.OrderBy(static row => row.characterStoryEpisodeSeriesId)], scenarios));
        }
        return stories;
    }

    /// <summary>Some only appear together with their event.</summary>
    static bool IsTold(int characterMasterId)
    {
        var shows = MasterData.eventcharacterstorydisplaymasters.Where(row => row.characterMasterId == characterMasterId).ToList();
        return shows.Count == 0 || shows.Exists(static row => EventMasterData.Get(row.eventMasterId) is { } happening && DateTimeUtil.Now.Between(happening.startAt, happening.endAt));
    }

    /// <summary>
    /// Marks the scenarios of one character. The episodes must arrive sorted by series id, since
    /// their position gives both the order of the scenarios and the episode number shown.
    /// </summary>
    static UserCharacterStoryData Read(
        CharacterMasterData character, CharacterLargeData? owned, UserCharacterStoryInfoData? known, CharacterStoryMasterData? played, List<CharacterStoryEpisodeMasterData> episodes,
        ILookup<int, CharacterStoryMasterData> scenarios)
    {
        var unlocked = known?.lastUnlockedCharacterStoryMasterData;
        var order = episodes.SelectMany(episode => scenarios[episode.characterStoryEpisodeSeriesId]).ToList();
        // The report names only the last unlocked scenario. If the whole story is cleared, that
        // one counts as well; otherwise clearing ends one scenario earlier, even when that lies in
        // the previous episode.
        var cleared = known is { isCleared: true } ? unlocked : order.ElementAtOrDefault(order.IndexOf(unlocked!) - 1);
        var read = episodes.Select((episode, index) =>
        {
            var rows = scenarios[episode.characterStoryEpisodeSeriesId].Select(row =>
            {
                // Playable reaches up to and including the unlocked scenario. New are those of
                // them behind the one last begun here: with the third unlocked and the first
                // begun, the second and third are new.
                var isPlayable = unlocked != null && row <= unlocked;
                var isNew = isPlayable && (played != null ? row > played : index == 0 && row.scenarioNumber == 1);
                return new UserScenarioData<CharacterStoryMasterData>(row, isNew, isPlayable, cleared != null && row <= cleared);
            }).ToList();
            // One playable scenario makes the episode playable, but all must be cleared for it to
            // be cleared. An episode without scenarios therefore counts as cleared and not
            // playable.
            return new UserEpisodeData<CharacterStoryEpisodeMasterData, CharacterStoryMasterData>(
                episode, index + 1, rows.Exists(static row => row.isPlayableScenario), rows.TrueForAll(static row => row.isClearedScenario), rows);
        }).ToList();
        // A report decides got and cleared by itself; without one, ownership stands in and nothing
        // is cleared.
        return known != null
            ? new(character, owned, true, known.isGot, known.isCleared, known.unlockedLimitBreakLevel, read)
            : new(character, owned, owned != null, owned != null, false, 0, read);
    }

    /// <param name="Last">The number of the last scenario that may be played; null where the player has never been.</param>
    readonly record struct Progress(int? Last, bool IsCleared, bool IsOpen)
    {
        public UserScenarioData<T> Of<T>(T row, int number, bool mayBeNew) where T : IStoryMasterData
        {
            // With Last 3 in an unfinished episode, 1 to 3 are playable and 1 and 2 cleared, so
            // only 3 can be new. In a cleared episode all are cleared and none is new. Without
            // Last, only number 1 of an open episode is playable, and nothing is cleared whatever
            // IsCleared says.
            var isPlayable = Last != null ? number <= Last : IsOpen && number == 1;
            var isCleared = Last != null && (IsCleared || number < Last);
            return new(row, mayBeNew && isPlayable && !isCleared, isPlayable, isCleared);
        }
    }
}
