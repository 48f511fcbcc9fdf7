using System.Linq;
using Ardun;
using Ardun.Assets;
using Engine;

namespace Halvo.Models.Data;

public class AdventureBackgroundMasterData : NamedMasterRow<AdventureBackgroundMasterData>
{
    public string path { get; set; }
    public Background.Pivot smallSizePivot { get; set; }

    /// <summary>Other screens know backgrounds by their picture.</summary>
    public static AdventureBackgroundMasterData? GetByABName(string abName) =>
        MasterData.adventurebackgroundmasters.FirstOrDefault(row => row.path == abName);

    public Operation<Asset<Sprite>> LoadAsync(SceneObject? owner)
    {
        if (RowPictures.Find("adventure_background", path, owner) is { } load)
            return load;
        Debug.LogError("AdventureBackgroundMasterData.LoadAsync failed. ");
        return Operation<Asset<Sprite>>.Faulted;
    }
}
