/*
 * Plain row for an event story episode; as a Term it carries a start and an end, beside its event
 * and difficulty.
 */
using System;

namespace Halvo.Models.Data;

public partial class EventStoryEpisodeMasterData : MasterRow<EventStoryEpisodeMasterData>, Term
{
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
    public string title { get; set; }
    public int imageId { get; set; }
    public Story.DifficultyType difficultyType { get; set; }
    public int episodeNumber { get; set; }
    public int eventMasterId { get; set; }
}
