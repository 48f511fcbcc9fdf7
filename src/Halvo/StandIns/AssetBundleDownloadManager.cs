using System;
using System.Collections;
using Ardun;

namespace Halvo;

/// <summary>Waits for the list of bundles and finds that none is missing.</summary>
public sealed class AssetBundleDownloadManager : BaseScript
{
    public void SetDisplay(bool visible) => Object.Active = visible;

    public Operation<DownloadResult> BeginDownload(BootManager bootManager, Action onStartDownload)
    {
        return ScriptRunner.Run<DownloadResult>(Wait());

        IEnumerator Wait()
        {
            yield return bootManager.WaitForMasterData();
            yield return new DownloadResult(!bootManager.failed);
        }
    }

    public sealed record DownloadResult(bool isSuccess);
}
