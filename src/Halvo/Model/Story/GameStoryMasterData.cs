/*
 * Plain game story row that points to its episode.
 */
namespace Halvo.Models.Data;

public partial class GameStoryMasterData : StoryMasterRow<GameStoryMasterData>
{
    public int gameStoryEpisodeMasterId { get; set; }
    /// <summary>
    /// Null when the row names no character story.
    /// </summary>
    public int? unlockCharacterStoryMasterId { get; set; }
}
