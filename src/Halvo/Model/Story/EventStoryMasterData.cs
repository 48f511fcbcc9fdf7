/*
 * Plain event story row that points to its episode.
 */
namespace Halvo.Models.Data;

public partial class EventStoryMasterData : StoryMasterRow<EventStoryMasterData>
{
    public int eventStoryEpisodeMasterId { get; set; }
    public bool isSpecial { get; set; }
    /// <summary>
    /// Null when the row names no character story.
    /// </summary>
    public int? unlockCharacterStoryMasterId { get; set; }
}
