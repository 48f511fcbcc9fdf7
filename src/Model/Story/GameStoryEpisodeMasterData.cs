/*
 * Describes a main story episode and collects its scenarios by their gameStoryEpisodeMasterId.
 */
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

public class GameStoryEpisodeMasterData : MasterRow<GameStoryEpisodeMasterData>
{
    public int episodeNumber { get; set; }
    public string title { get; set; }
    public int imageId { get; set; }
    public bool isTutorial { get; set; }

    public enum EpisodeImageType { FullSize = 0, ListItemSize = 1 }

    /// <summary>
    /// Builds a new sorted list on each read, also when totalStoryCount asks; changing that list
    /// leaves the master table as it is.
    /// </summary>
    public List<GameStoryMasterData> gameStoryMasterDatas =>
        MasterData.gamestorymasters.Where(row => row.gameStoryEpisodeMasterId == id).OrderBy(row => row.scenarioNumber).ToList();

    public int totalStoryCount => gameStoryMasterDatas.Count;
}
