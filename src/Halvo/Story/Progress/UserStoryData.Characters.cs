/*
 * Works out one entry per character from the server's report, the characters the player owns, the
 * device's StoryState and the master data. ReadCharacters chooses and orders the characters,
 * asking IsTold about those neither reported nor owned. Read then marks each scenario as playable,
 * new or cleared and sums that up for its episode.
 */
using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

/// <summary>The characters' own stories: which are told at all, and how far the player is in each.</summary>
public sealed partial class UserStoryData
{
    static List<UserCharacterStoryData> ReadCharacters(UserStoryInfoResponse info, StoryState state)
    {
        var stories = new List<UserCharacterStoryData>();
        // Sorted before the lookup is made, so each series gives its scenarios by number; a series
        // without rows gives an empty sequence.
        var scenarios = MasterData.characterstorymasters.OrderBy(static row => row.scenarioNumber).ToLookup(static row => row.characterStoryEpisodeSeriesId);
        var all = MasterData.characterstoryepisodemasters.GroupBy(static row => row.characterMasterId)
            .Select(static episodes => (Character: CharacterMasterData.Get(episodes.Key), Episodes: episodes)).Where(static story => story.Character != null).OrderBy(static story => story.Character!.storySortOrder);
        foreach (var (character, episodes) in all)
        {
            var owned = MyUserData.Instance?.characters.Find(mine => mine.characterMasterId == character!.id);
            // Who has nothing to tell yet is reported without a scenario.
            var known = info.userCharacterStoryInfo.Find(row => row.characterMasterId == character!.id && row.lastUnlockedCharacterStoryMasterData != null);
            // One reason is enough to be listed: a report with a scenario, ownership, or IsTold.
            if (known == null && owned == null && !IsTold(character!.id)) continue;
            stories.Add(Read(character!, owned, known, state.GetPlayedCharacterStoryData(character!.id), [.. episodes.OrderBy(static row => row.characterStoryEpisodeSeriesId)], scenarios));
        }
        return stories;
    }

    /// <summary>Some only appear together with their event.</summary>
    static bool IsTold(int characterMasterId)
    {
        var shows = MasterData.eventcharacterstorydisplaymasters.Where(row => row.characterMasterId == characterMasterId).ToList();
        // Without display rows a character is always told. With rows, at least one must point to
        // an existing event that is running now.
        return shows.Count == 0 || shows.Exists(static row => EventMasterData.Get(row.eventMasterId) is { } happening && DateTimeUtil.Now.Between(happening.startAt, happening.endAt));
    }

    static UserCharacterStoryData Read(
        CharacterMasterData character, CharacterLargeData? owned, UserCharacterStoryInfoData? known, CharacterStoryMasterData? played, List<CharacterStoryEpisodeMasterData> episodes,
        ILookup<int, CharacterStoryMasterData> scenarios)
    {
        var unlocked = known?.lastUnlockedCharacterStoryMasterData;
        var order = episodes.SelectMany(episode => scenarios[episode.characterStoryEpisodeSeriesId]).ToList();
        // An unfinished story is cleared up to the scenario before the unlocked one: with A, B, C
        // and B unlocked that is A. With A unlocked, or nothing, the index is negative and the
        // result null, so nothing counts as cleared.
        var cleared = known is { isCleared: true } ? unlocked : order.ElementAtOrDefault(order.IndexOf(unlocked!) - 1);
        var read = episodes.Select((episode, index) =>
        {
            var rows = scenarios[episode.characterStoryEpisodeSeriesId].Select(row =>
            {
                var isPlayable = unlocked != null && row <= unlocked;
                // With nothing played on this device, only the first scenario of the first episode
                // can be new.
                var isNew = isPlayable && (played != null ? row > played : index == 0 && row.scenarioNumber == 1);
                return new UserScenarioData<CharacterStoryMasterData>(row, isNew, isPlayable, cleared != null && row <= cleared);
            }).ToList();
            return new UserEpisodeData<CharacterStoryEpisodeMasterData, CharacterStoryMasterData>(
                episode, index + 1, rows.Exists(static row => row.isPlayableScenario), rows.TrueForAll(static row => row.isClearedScenario), rows);
        }).ToList();
        // Without a report, owning the character alone makes it selectable and got, and the unlock
        // level is 0.
        return known != null
            ? new(character, owned, true, known.isGot, known.isCleared, known.unlockedLimitBreakLevel, read)
            : new(character, owned, owned != null, owned != null, false, 0, read);
    }
}
