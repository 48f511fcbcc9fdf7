using Ardun;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

sealed class BundleListDocument() : StoredDocument<ManifestJsonResponse>("asset_bundle_data")
{
    protected override string Comparison => "アセットバンドルデータのバージョンの比較を行います";

    protected override int VersionOf(ManifestJsonResponse document) => document.version;

    protected override Operation<ManifestJsonResponse> Download() => Services.Get<RootService>().ManifestJson();

    protected override void Install(ManifestJsonResponse document, bool isDownloaded)
    {
        HalvoAssetBundleManifest.Instance.SetAssetbundles(document.manifests);
        HalvoAssetBundleManifest.Instance.RegisterAssetBundleDatabase(document.manifests);
    }

    protected override void TellDamaged() => Debug.Log("アセットバンドルファイルの読み込みに失敗しました");

    protected override void TellMissing() => Debug.LogError("アセットバンドルデータの取得に失敗しました");
}
