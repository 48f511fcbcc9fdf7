/*
 * Plain row for a game story episode, with its place in the order and a tutorial flag.
 */
namespace Halvo.Models.Data;

public partial class GameStoryEpisodeMasterData : MasterRow<GameStoryEpisodeMasterData>
{
    public int episodeNumber { get; set; }
    public string title { get; set; }
    public int imageId { get; set; }
    public bool isTutorial { get; set; }
}
