using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Assets;
using Engine;

namespace Halvo.Models.Data;

public class GameStoryEpisodeMasterData : MasterRow<GameStoryEpisodeMasterData>
{
    public int episodeNumber { get; set; }
    public string title { get; set; }
    public int imageId { get; set; }
    public bool isTutorial { get; set; }

    public enum EpisodeImageType { FullSize = 0, ListItemSize = 1 }

    public List<GameStoryMasterData> gameStoryMasterDatas =>
        MasterData.gamestorymasters.Where(row => row.gameStoryEpisodeMasterId == id).OrderBy(row => row.scenarioNumber).ToList();

    public int totalStoryCount => gameStoryMasterDatas.Count;

    public Operation<Asset<Sprite>> LoadEpisodeImageAsync(SceneObject? owner, EpisodeImageType imageType)
    {
        var size = imageType switch
        {
            EpisodeImageType.FullSize => "full_size",
            EpisodeImageType.ListItemSize => "list_item_size",
            _ => throw new ArgumentOutOfRangeException(nameof(imageType), "unknown EpisodeImageType"),
        };
        return RowPictures.Load($"episode_image_{imageId}", $"episode_image_{imageId}_{size}", owner);
    }
}
