using System.IO;
using Ardun;
using Ardun.Assets;
using Engine;

namespace Halvo.Models.Data;

public class TipMasterData : MasterRow<TipMasterData>
{
    public string explanation { get; set; }
    public string path { get; set; }

    public Operation<Asset<Sprite>> LoadTipImageAsync(SceneObject? target) => RowPictures.Find("tip", path, target)
        ?? Operation<Asset<Sprite>>.Fault(new FileNotFoundException("AssetBundleDatabaseError"));
}
