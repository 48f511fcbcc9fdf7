using Ardun;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

sealed class MasterDataDocument() : StoredDocument<ClientDataJsonResponse>("master_data")
{
    protected override string Comparison => "マスターデータバージョンの比較を行います";

    protected override int VersionOf(ClientDataJsonResponse document) => document.version;

    protected override Operation<ClientDataJsonResponse> Download()
    {
        Debug.Log("サーバーから新しいマスターデータを取得します");
        return Services.Get<RootService>().ClientDataJson();
    }

    protected override void Install(ClientDataJsonResponse document, bool isDownloaded)
    {
        // The service has installed what it received.
        if (isDownloaded) Debug.Log("マスターデータの取得に成功しました");
        else RootService.OnReceiveClientDataJsonResponse(document);
    }

    protected override void TellDamaged() => Debug.LogError("クライントのデシリアライズに失敗しました");

    protected override void TellMissing() => Debug.LogError("マスターデータの取得に失敗しました");
}
