using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// Sees to it that every bundle is on this device before the game begins: four at once, with the town's history to read meanwhile.
/// Shows itself only if something is missing. What has come stays, whatever happens to the rest.
/// </summary>
public sealed partial class AssetBundleDownloadManager : BaseScript
{
    const string Title = "データ更新";
    const string FailureMessage = "追加データのダウンロードに失敗しました";

    [Layout] SceneObject root = null!;

    /// <summary>Keeps touches from the history until there is some.</summary>
    [Layout] Canvas shield = null!;

    [Layout] CitadelHistoryController historyManager = null!;
    [Layout] CanvasGroup progress = null!;
    [Layout] CanvasGroup complete = null!;
    [Layout] ButtonBase completeButton = null!;

    bool waitForComplete;

    /// <summary>Never fails: whether everything is there stands in the result.</summary>
    /// <param name="bootManager">Where the list of bundles and the history come from.</param>
    /// <param name="startDownload">Called when the view appears, which it does only if something is missing.</param>
    public Operation<DownloadResult> BeginDownload(BootManager bootManager, Action? startDownload) =>
        ScriptRunner.Run<DownloadResult>(CoStartupDownload(bootManager, startDownload));

    public void SetDisplay(bool isDisplay)
    {
        root.Active = isDisplay;
        shield.Enabled = shield.Object.Active = isDisplay;
        (progress.Alpha, complete.Alpha) = (1, 0);
        completeButton.SetInteractable(false);
    }

    [Layout]
    public void OnClickComplete() => waitForComplete = false;

    IEnumerator CoStartupDownload(BootManager bootManager, Action? startDownload)
    {
        ApplicationManager.Instance.isNeverSleep = true;
        try
        {
            ResetViews();
            var assetManager = HalvoAssetManager.instance;
            var cache = assetManager.GetService<IAssetBundleProvider>()!.Cache!;
            while (!cache.IsCacheReady || !bootManager.isAssetBundleLoaded && !bootManager.failed) yield return null;
            if (!HalvoAssetBundleManifest.Instance.isReady)
            {
                yield return ShowAlert(FailureMessage);
                yield return new DownloadResult(false);
            }

            var missing = FindMissing(cache);
            if (missing.Count == 0) yield return new DownloadResult(true);
            SetDisplay(true);
            startDownload?.Invoke();
            while (!bootManager.isMasterDataLoaded && !bootManager.failed) yield return null;
            yield return historyManager.CoInitialize(isFirst: !TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete));

            var loop = new DownloadLoop(this, missing, assetManager);
            yield return loop.Run();
            if (!loop.IsSuccess) yield return new DownloadResult(false);
            yield return ShowCompletion();
            yield return new DownloadResult(true);
        }
        finally
        {
            ApplicationManager.Instance.isNeverSleep = false;
            if (!this.IsGone())
            {
                if (sceneManager.GetActiveScene<SNSNewsWindow>() != null) sceneManager.DestroyScene<SNSNewsWindow>();
                historyManager.Kill();
            }
        }
    }

    /// <summary>In an order of chance that is the same on every device.</summary>
    static List<ManifestData> FindMissing(IAssetBundleCacheController cache)
    {
        var missing = HalvoAssetBundleManifest.Instance.assetbundles.Values.Where(row => !cache.Contains(row.nameWithSuffix, Hash128.Parse(row.version))).ToList();
        MathUtil.Shuffle(missing, new MathUtil.Random(1));
        return missing;
    }

    IEnumerator ShowCompletion()
    {
        progress.FadeTo(0, 1);
        complete.FadeTo(1, 1);
        completeButton.SetInteractable(true);
        waitForComplete = true;
        while (waitForComplete && !this.IsGone()) yield return null;
    }

    /// <summary>Goes on when the player has closed the notice.</summary>
    static IEnumerator ShowAlert(string message)
    {
        var isOpen = true;
        var popup = PopupUtil.ShowAlert(Title, message).SetBackKeyDisable(true).OnClose(() => isOpen = false);
        while (isOpen && !popup.IsGone()) yield return null;
    }

    public sealed record DownloadResult(bool isSuccess);
}
