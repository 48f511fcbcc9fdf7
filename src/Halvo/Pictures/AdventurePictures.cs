using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What adventures show.</summary>
public static class AdventurePictures
{
    extension(AdventureBackgroundMasterData row)
    {
        public Operation<Asset<Sprite>> LoadAsync(SceneObject? owner)
        {
            if (RowPictures.Find("adventure_background", row.path, owner) is { } load)
                return load;
            Debug.LogError("AdventureBackgroundMasterData.LoadAsync failed. ");
            return Operation<Asset<Sprite>>.Faulted;
        }
    }

    /// <summary>Puts a place behind a screen, which can do without it.</summary>
    public static Operation ShowPlace(this Image image, string name)
    {
        if (AdventureBackgroundMasterData.GetByABName(name) is not { } place) return Operation.Completed;
        return place.LoadAsync(image.Object).OnCompleted(load =>
        {
            if (load is { Success: true, Result: { } picture } && !image.IsGone()) image.Sprite = picture.AssetObject;
        });
    }

    extension(AdventureForegroundMasterData row)
    {
        public Operation<Asset<Sprite>> LoadAsync(SceneObject? owner) => RowPictures.Load(row.path, row.path, owner);
    }

    extension(AdventureEmoticonMasterData row)
    {
        public Operation<Asset<Sprite>> LoadAsync(SceneObject? owner) => RowPictures.Load(row.path, row.path, owner);
    }

    extension(SpotData spot)
    {
        public Operation<Asset<Sprite>> LoadSpotAsync(SceneObject? owner) => spot.adventureBackgroundMasterData!.LoadAsync(owner);

        public static Operation<Asset<Sprite>> LoadSpotAsync(SceneObject? owner, int spotId) => SpotData.Get(spotId)!.LoadSpotAsync(owner);
    }
}
