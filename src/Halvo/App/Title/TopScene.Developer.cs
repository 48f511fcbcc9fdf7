using System.Collections;
using System.Collections.Generic;

namespace Halvo;

/// <summary>What only developers may do on the title.</summary>
public sealed partial class TopScene
{
    List<string> hosts = [];
    bool isHostListOpen;

    public override void OnHUD()
    {
        SceneHUD.BeginGroup("タイトル");
        if (SceneHUD.Button("データ削除")) OnClickDeleteDataButton();
        if (SceneHUD.Button("サーバー一覧")) OnClickChoiceHostButton();
        if (isHostListOpen)
            foreach (var host in hosts) SceneHUD.Label(host);
        SceneHUD.EndGroup();
    }

    void OnClickDeleteDataButton() => StartRoutine(DeleteData());

    /// <summary>All that the device keeps but its number: by that the server knows the player again when the boot runs anew.</summary>
    static IEnumerator DeleteData()
    {
        while (bootManager.isStoring) yield return null;
        DeleteAndResaveData(keepSessionData: false);
        ReturnToTopSceneSafe();
    }

    void OnClickChoiceHostButton()
    {
        isHostListOpen = !isHostListOpen;
        if (isHostListOpen) SubdomainConductor.GetSubdomain(found => hosts = found.ConvertAll(static host => $"{host.subdomain}\n{host.branch}"));
    }
}
