/*
 * Describes one difficulty of an event's story: its period, its scenarios and its labels.
 * Scenarios are found through their eventStoryEpisodeMasterId, and the period is tested against a
 * time that the caller passes in. IsLaterThan also counts an episode that has not started as
 * older: on day 15, one that began on day 10 is later than one due on day 20.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Util;

namespace Halvo.Models.Data;

public class EventStoryEpisodeMasterData : MasterRow<EventStoryEpisodeMasterData>, Term
{
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
    public string title { get; set; }
    public int imageId { get; set; }
    public Story.DifficultyType difficultyType { get; set; }
    public int episodeNumber { get; set; }
    public int eventMasterId { get; set; }

    public enum EpisodeImageType { FullSize = 0, ListItemSize = 1, StoryTopSize = 2 }

    /// <summary>
    /// Filters and sorts the whole table on each read, so keep the result when it is needed more
    /// than once.
    /// </summary>
    public List<EventStoryMasterData> eventStoryMasterDatas =>
        MasterData.eventstorymasters.Where(row => row.eventStoryEpisodeMasterId == id).OrderBy(row => row.scenarioNumber).ToList();

    public int totalStoryCount => eventStoryMasterDatas.Count;

    public string difficultyTypeLabel => Label(difficultyType);

    /// <summary>What one must clear first.</summary>
    public string previousDifficultyTypeLabel => Label(difficultyType - 1);

    public bool IsOpen(DateTime now) => now.Between(startAt, endAt);

    /// <summary>Festivals take turns: one that is still to come was told before, in the last round.</summary>
    public bool IsLaterThan(EventStoryEpisodeMasterData other, DateTime now) => startAt > other.startAt || other.startAt > now;

    public static bool HasEventStory(DateTime now) => MasterData.eventstoryepisodemasters.Any(row => row.IsOpen(now));

    /// <summary>
    /// None and undefined numbers give an empty text. The label before Hard (2 - 1) is thus that of
    /// Normal, and the one before Normal (1 - 1) is empty.
    /// </summary>
    private static string Label(Story.DifficultyType difficulty) => difficulty switch
    {
        Story.DifficultyType.Normal => "ノーマル",
        Story.DifficultyType.Hard => "ハード",
        Story.DifficultyType.Expert => "エキスパート",
        _ => "",
    };
}
