using System.Collections;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Ardun;
using Ardun.Assets;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The download screen with pictures to turn over. It is there from the start, and small bundles come first.</summary>
public sealed class AssetBundleDownloadManagerOld : AssetBundleDownloadManagerBase
{
    const int Sessions = 4;
    const float SecondsOfPatience = 600;
    const float SecondsBetweenAttempts = 1;

    [Layout] AssetBundleDownloadTipsController tips = null!;

    public Operation BeginDownload(CancellationToken ct) => ScriptRunner.Run(CoDownload(ct), ct);

    [Layout]
    public void OnClickNews()
    {
        tips.HideButton();
        OpenNews(tips.ShowButton);
    }

    IEnumerator CoDownload(CancellationToken ct)
    {
        ApplicationManager.Instance.isNeverSleep = true;
        try
        {
            root.Active = shield.Enabled = shield.Object.Active = true;
            ResetViews();
            var assetManager = HalvoAssetManager.instance;
            var cache = assetManager.GetService<IAssetBundleProvider>()!.Cache!;
            while (!cache.IsCacheReady) yield return null;
            var missing = FindMissing(cache).OrderBy(row => row.size).ToList();
            if (missing.Count == 0) yield break;
            yield return tips.CoInitialize(isFirst: false);
            if (DeviceInfo.networkType != NetworkType.WiFi) yield return ShowSize(missing.Sum(row => (long)row.size));
            StartViews();
            yield return CoFetch(assetManager, missing, ct);
        }
        finally
        {
            ApplicationManager.Instance.isNeverSleep = false;
            if (!this.IsGone()) CloseNews();
        }
    }

    IEnumerator CoFetch(AssetManager assetManager, List<ManifestData> missing, CancellationToken ct)
    {
        var sizes = AddSizes(missing);
        var running = new List<(ManifestData Bundle, Operation Load)>();
        var (finished, last, next) = (0L, Time.Real, 0.0);
        while (missing.Count > 0 || running.Count > 0)
        {
            foreach (var session in running.Where(session => session.Load.IsCompleted).ToList())
            {
                running.Remove(session);
                if (session.Load.Success) (finished, last) = (finished + session.Bundle.size, Time.Real);
                else missing.Insert(0, session.Bundle);
                if (!session.Load.Success) next = Time.Real + SecondsBetweenAttempts;
                if (session.Load.Exception is not IOException) continue;
                yield return ShowAlert(StorageMessage);
                yield break;
            }
            if (Time.Real - last > SecondsOfPatience)
            {
                yield return ShowAlert(FailureMessage);
                yield break;
            }
            while (running.Count < Sessions && missing.Count > 0 && Time.Real >= next)
            {
                running.Add((missing[0], assetManager.CacheAssetBundleAsync(missing[0].nameWithSuffix, ct)));
                missing.RemoveAt(0);
            }
            UpdateViews(finished + running.Sum(session => (long)(session.Load.Progress * session.Bundle.size)), sizes);
            yield return null;
        }
    }
}
