using System.IO;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Loads the pictures of which emblems are made.</summary>
public static class SymbolExt
{
    public static Operation<Asset<Sprite>> LoadSymbolAsync(CancellationToken? token, SceneObject? element, int imageId)
    {
        var name = $"symbol_{imageId}";
        return RowPictures.Find("symbol", name, element, token) ?? throw new FileNotFoundException("AssetBundleNotFound assetPath: " + name);
    }

    public static Operation<Asset<Sprite>> LoadSymbolAsync(this UserSymbolMasterData row, CancellationToken? token, SceneObject? element) =>
        LoadSymbolAsync(token, element, row.imageId);

    public static Operation<Asset<Sprite>> LoadSymbolAsync(this TeamSymbolMasterData row, CancellationToken? token, SceneObject? element) =>
        LoadSymbolAsync(token, element, row.imageId);

    public static Operation<Asset<Sprite>> LoadSymbolAsync(this UserSymbolData owned, CancellationToken? token, SceneObject? element) =>
        owned.userSymbolMaster!.LoadSymbolAsync(token, element);

    public static Operation<Asset<Sprite>> LoadSymbolAsync(this TeamSymbolData owned, CancellationToken? token, SceneObject? element) =>
        owned.teamSymbolMaster!.LoadSymbolAsync(token, element);
}
