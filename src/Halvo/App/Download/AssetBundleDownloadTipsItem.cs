using System.Globalization;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A picture of the carousel: the first ones came with the program, the others lie in a bundle.</summary>
public sealed class AssetBundleDownloadTipsItem : BaseScript
{
    const string BundleName = "tips";

    [Layout] public Image image { get; private set; } = null!;

    [Layout] Sprite[] firstDisplayTips = [];

    CancellationToken? ct;
    TaleMasterData? shown;

    public UiRect cachedRectTransform => Object.Rect;

    /// <summary>Without a tip the picture stays as it is.</summary>
    public void Setup(TaleMasterData? data)
    {
        if (data is null or { id: 0 }) return;
        shown = data;
        _ = int.TryParse(data.assetbundleName.Replace(BundleName + "_", ""), NumberStyles.None, CultureInfo.InvariantCulture, out var number);
        if (number >= 1 && number <= firstDisplayTips.Length)
        {
            Show(firstDisplayTips[number - 1]);
            return;
        }
        image.Enabled = false;
        LoadSpriteAsync(Object, BundleName, data.assetbundleName, ct ??= new CancellationToken()).ContinueWith(load =>
        {
            // The row may have been turned on meanwhile.
            if (load.Result is { } loaded && shown == data) Show(loaded.AssetObject);
        });
    }

    /// <summary>The picture is given back with the object that shows it.</summary>
    public static Operation<Asset<Sprite>> LoadSpriteAsync(SceneObject owner, string assetBundleName, string assetName, CancellationToken token) =>
        AssetManager.Default.LoadAssetAsync<Sprite>(HalvoAssetBundleManifest.Instance.GenerateAssetBundleUri(assetBundleName, assetName), token)
            .ContinueWith(load => HalvoAssetManager.instance.LoadedAsset(owner, load.Result));

    protected override void Format()
    {
        base.Format();
        ct?.Cancel();
        ct = null;
    }

    void Show(Sprite sprite)
    {
        image.ReplaceSprite(sprite);
        image.Enabled = true;
    }
}
