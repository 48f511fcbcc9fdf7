/*
 * Drives the texts, gauges and runner of the download screen and opens the news window from it.
 * ResetViews puts all into the state before the download, StartViews uncovers the history and
 * starts the texts, and UpdateViews then shows the numbers handed to it. The dots behind the text
 * are counted in calls of UpdateViews, not in time.
 */
using System;
using System.Globalization;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

public sealed partial class AssetBundleDownloadManager
{
    const int FramesOfDots = 30;
    const int MostDots = 3;

    [Layout] Text downloadText1 = null!;
    [Layout] Text downloadText2 = null!;
    [Layout] Text downloadProgressText1 = null!;
    [Layout] CommonGauge downloadProgress1 = null!;
    [Layout] CommonGauge downloadProgress2 = null!;
    [Layout] Text wifiText = null!;

    /// <summary>Keeps pace with the gauge.</summary>
    [Layout] DownloadRunner runner = null!;

    int dots;
    int framesOfDots;

    [Layout]
    public void OnClickNews()
    {
        historyManager.Pause();
        var clearShield = ServiceLocator.Current.GetInstance<HalvoShield>().clearShield;
        clearShield.Display();
        // The clear shield stays up until the scene's callback hides it; the history paused above
        // goes on through the Resume handed to the window.
        sceneManager.AddScene<SNSNewsWindow>(() => clearShield.Hide(), new SNSNewsWindowParam(false, historyManager.Resume));
    }

    void ResetViews()
    {
        downloadText1.Value = "データのキャッシュを確認中";
        downloadText2.Value = downloadProgressText1.Value = "";
        downloadProgress1.SetValue(0);
        downloadProgress2.SetValue(0);
        runner.SetProgress(0);
        wifiText.Object.MoveToFront();
    }

    void StartViews()
    {
        shield.Object.Active = false;
        // SetDisplay(true) switches the shield on, so this has to come after it.
        historyManager.PlayStart();
        (dots, framesOfDots) = (MostDots, FramesOfDots);
        downloadText1.Value = "データダウンロード中...";
    }

    /// <param name="received">Bytes.</param>
    /// <param name="total">Bytes.</param>
    /// <param name="current">Share of the bundle that is counted at the moment.</param>
    void UpdateViews(long received, long total, float current)
    {
        // Capped because more bytes may be received than the total; the text below still shows the
        // uncapped number. The total must not be zero.
        var ratio = Math.Min((float)received / total, 1);
        downloadText2.Value = string.Create(CultureInfo.InvariantCulture, $"({Megabytes(received):#,0.00}/{Megabytes(total):#,0.00}MB)");
        downloadProgress1.SetValue(ratio);
        // Cut, not rounded: 0.999 shows 99%, and 100% appears only at a full ratio.
        downloadProgressText1.Value = $"{(int)(ratio * 100)}%";
        downloadProgress2.SetValue(current);
        runner.SetProgress(ratio);
        // From 30 this lets 30 calls pass and changes the dots on the 31st; they go from three to
        // none, then one, two, three.
        if (--framesOfDots >= 0) return;
        framesOfDots = FramesOfDots;
        dots = dots == MostDots ? 0 : dots + 1;
        downloadText1.Value = "データダウンロード中" + new string('.', dots);
    }

    static float Megabytes(long bytes) => bytes / 1024f / 1024f;
}
