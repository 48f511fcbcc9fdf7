using System;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The pictures of episodes.</summary>
public static class StoryPictures
{
    extension(GameStoryEpisodeMasterData episode)
    {
        public Operation<Asset<Sprite>> LoadEpisodeImageAsync(SceneObject? owner, GameStoryEpisodeMasterData.EpisodeImageType imageType)
        {
            var size = imageType switch
            {
                GameStoryEpisodeMasterData.EpisodeImageType.FullSize => "full_size",
                GameStoryEpisodeMasterData.EpisodeImageType.ListItemSize => "list_item_size",
                _ => throw new ArgumentOutOfRangeException(nameof(imageType), "unknown EpisodeImageType"),
            };
            return RowPictures.Load($"episode_image_{episode.imageId}", $"episode_image_{episode.imageId}_{size}", owner);
        }
    }

    extension(EventStoryEpisodeMasterData episode)
    {
        public Operation<Asset<Sprite>> LoadEpisodeImageAsync(SceneObject? owner, EventStoryEpisodeMasterData.EpisodeImageType imageType)
        {
            var size = imageType switch
            {
                EventStoryEpisodeMasterData.EpisodeImageType.FullSize => "full_size",
                EventStoryEpisodeMasterData.EpisodeImageType.ListItemSize => "list_item_size",
                EventStoryEpisodeMasterData.EpisodeImageType.StoryTopSize => "story_top_size",
                _ => throw new ArgumentOutOfRangeException(nameof(imageType), "unknown EpisodeImageType"),
            };
            return RowPictures.Load($"event_episode_image_{episode.imageId}", $"event_episode_image_{episode.imageId}_{size}", owner);
        }
    }
}
