using Ardun;
using Ardun.Assets;
using Engine;

namespace Halvo.Models.Data;

public class AdventureForegroundMasterData : NamedMasterRow<AdventureForegroundMasterData>
{
    public string path { get; set; }

    public Operation<Asset<Sprite>> LoadAsync(SceneObject? owner) => RowPictures.Load(path, path, owner);
}
