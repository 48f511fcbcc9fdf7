using System;
using System.Collections;
using System.Collections.Generic;
using System.IO;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// Sees to it that every bundle is on this device before the game begins: four at once, with the town's history to read meanwhile.
/// Shows itself only if something is missing. What has come stays, whatever happens to the rest.
/// </summary>
public sealed partial class AssetBundleDownloadManager : AssetBundleDownloadManagerBase
{
    [Layout] CitadelHistoryController historyManager = null!;

    /// <summary>Keeps pace with the gauge.</summary>
    [Layout] DownloadRunner runner = null!;

    [Layout] CanvasGroup progress = null!;
    [Layout] CanvasGroup complete = null!;
    [Layout] ButtonBase completeButton = null!;

    bool waitForComplete;
    CancellationToken running = CancellationToken.None;

    /// <summary>Never fails: whether everything is there stands in the result.</summary>
    /// <param name="bootManager">Where the list of bundles and the history come from.</param>
    /// <param name="startDownload">Called when the view appears, which it does only if something is missing.</param>
    public Operation<DownloadResult> BeginDownload(BootManager bootManager, Action? startDownload)
    {
        running = new CancellationToken();
        var download = ScriptRunner.Run<DownloadResult>(CoStartupDownload(bootManager, startDownload, running));
        download.OnCompleted(ended => { if (ended.Exception != null) Debug.LogException(ended.Exception); });
        return download;
    }

    /// <summary>Whoever waits for the running download hears that it has failed.</summary>
    public void Stop() => running.Cancel();

    public void SetDisplay(bool isDisplay)
    {
        root.Active = isDisplay;
        shield.Enabled = shield.Object.Active = isDisplay;
        (progress.Alpha, complete.Alpha) = (1, 0);
        completeButton.SetInteractable(false);
    }

    [Layout]
    public void OnClickNews()
    {
        historyManager.Pause();
        OpenNews(historyManager.Resume);
    }

    [Layout]
    public void OnClickComplete() => waitForComplete = false;

    protected override void ResetViews()
    {
        base.ResetViews();
        runner.SetProgress(0);
    }

    protected override void StartViews()
    {
        base.StartViews();
        historyManager.PlayStart();
    }

    protected override void UpdateViews(long received, long[] sizes)
    {
        base.UpdateViews(received, sizes);
        runner.SetProgress(Math.Min((float)received / sizes[^1], 1));
    }

    IEnumerator CoStartupDownload(BootManager bootManager, Action? startDownload, CancellationToken token)
    {
        ApplicationManager.Instance.isNeverSleep = true;
        try
        {
            ResetViews();
            var assetManager = HalvoAssetManager.instance;
            var cache = assetManager.GetService<IAssetBundleProvider>()!.Cache!;
            while (!cache.IsCacheReady || !bootManager.isAssetBundleLoaded && !bootManager.failed) yield return null;
            if (token.IsCancellationRequested) yield return new DownloadResult(false);
            var missing = ListMissing(cache, out var problem);
            if (problem != null)
            {
                yield return ShowAlert(problem);
                yield return new DownloadResult(false);
            }
            if (missing.Count == 0) yield return new DownloadResult(true);
            SetDisplay(true);
            startDownload?.Invoke();
            while (!bootManager.isMasterDataLoaded && !bootManager.failed) yield return null;
            if (token.IsCancellationRequested) yield return new DownloadResult(false);
            yield return historyManager.CoInitialize(isFirst: !TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete));

            var loop = new DownloadLoop(this, missing, assetManager, token);
            yield return loop.Run();
            if (!loop.IsSuccess) yield return new DownloadResult(false);
            yield return ShowCompletion(token);
            yield return new DownloadResult(!token.IsCancellationRequested);
        }
        finally
        {
            ApplicationManager.Instance.isNeverSleep = false;
            if (!this.IsGone())
            {
                CloseNews();
                historyManager.Kill();
            }
        }
    }

    /// <summary>In an order of chance that is the same on every device.</summary>
    static List<ManifestData> ListMissing(IAssetBundleCacheController cache, out string? problem)
    {
        problem = HalvoAssetBundleManifest.Instance.isReady ? null : FailureMessage;
        try
        {
            var missing = FindMissing(cache);
            MathUtil.Shuffle(missing, new MathUtil.Random(1));
            return missing;
        }
        catch (IOException)
        {
            problem = StorageMessage;
            return [];
        }
    }

    IEnumerator ShowCompletion(CancellationToken token)
    {
        // Both stand in the same place: one is all but gone before the other can be read.
        progress.FadeTo(0, 1).Ease(Ease.OutQuart);
        complete.FadeTo(1, 1).Ease(Ease.InQuart);
        completeButton.SetInteractable(true);
        waitForComplete = true;
        while (waitForComplete && !this.IsGone() && !token.IsCancellationRequested) yield return null;
    }

    public sealed record DownloadResult(bool isSuccess);
}
