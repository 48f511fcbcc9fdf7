using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun.Assets;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What both download screens have in common: how far it is, in words and gauges, the notices, and the news to read meanwhile.</summary>
public abstract class AssetBundleDownloadManagerBase : BaseScript
{
    protected const string Title = "データ更新";
    protected const string FailureMessage = "追加データのダウンロードに失敗しました";
    protected const string StorageMessage = FailureMessage + "\n端末の空き容量が不足している可能性があります。\n不要なファイル等を削除した後もう一度実行してください";

    /// <summary>No line of the notices breaks.</summary>
    const float PopupWidth = 760;
    const float NoteSpace = 10;

    const int FramesOfDots = 30;
    const int MostDots = 3;

    [Layout] protected SceneObject root = null!;

    /// <summary>Keeps touches from what there is to do until the download runs.</summary>
    [Layout] protected Canvas shield = null!;

    [Layout] Text downloadText1 = null!;
    [Layout] Text downloadText2 = null!;
    [Layout] Text downloadProgressText1 = null!;
    [Layout] CommonGauge downloadProgress1 = null!;
    [Layout] CommonGauge downloadProgress2 = null!;
    [Layout] Text wifiText = null!;

    int dots;
    int framesOfDots;

    /// <summary>Goes on when the player has closed the notice.</summary>
    protected static IEnumerator ShowAlert(string message, string note = "")
    {
        var isOpen = true;
        var popup = Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetWidth(PopupWidth).SetTitle(Title).SetMessage(message).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk)
            .SetBackKeyDisable(true).OnClose(() => isOpen = false);
        if (note != "") popup.AddMessageSpace(NoteSpace).AddMessage(note);
        popup.Open();
        while (isOpen && !popup.IsGone()) yield return null;
    }

    protected static IEnumerator ShowSize(long total) =>
        ShowAlert($"更新データをダウンロードします。\n{Megabytes(total):#,0.00}MB\nWi-Fiなどの安定した通信環境でのダウンロードを推奨いたします。",
            Device.ServerIsLocal ? "（データはこのゲームの中にあるので、通信はしません）" : "");

    protected static List<ManifestData> FindMissing(IAssetBundleCacheController cache) =>
        [.. HalvoAssetBundleManifest.Instance.assetbundles.Values.Where(row => !cache.Contains(row.nameWithSuffix, Hash128.Parse(row.version)))];

    protected void OpenNews(Action onClose)
    {
        var clearShield = Managers.Get<HalvoShield>().clearShield;
        clearShield.Display();
        sceneManager.AddScene<SNSNewsWindow>(() => clearShield.Hide(), new SNSNewsWindowParam(false, onClose));
    }

    protected void CloseNews()
    {
        if (sceneManager.GetActiveScene<SNSNewsWindow>() != null) sceneManager.DestroyScene<SNSNewsWindow>();
    }

    protected virtual void ResetViews()
    {
        downloadText1.Value = "データのキャッシュを確認中";
        downloadText2.Value = downloadProgressText1.Value = "";
        downloadProgress1.SetValue(0);
        downloadProgress2.SetValue(0);
        wifiText.Object.MoveToFront();
    }

    protected virtual void StartViews()
    {
        shield.Object.Active = false;
        (dots, framesOfDots) = (MostDots, FramesOfDots);
        downloadText1.Value = "データダウンロード中...";
    }

    /// <param name="received">Bytes.</param>
    /// <param name="sizes">Bytes of so many bundles of the list; the last entry is all.</param>
    protected virtual void UpdateViews(long received, long[] sizes)
    {
        var ratio = Math.Min((float)received / sizes[^1], 1);
        downloadText2.Value = $"({Megabytes(received):#,0.00}/{Megabytes(sizes[^1]):#,0.00}MB)";
        downloadProgress1.SetValue(ratio);
        downloadProgressText1.Value = $"{(int)(ratio * 100)}%";
        downloadProgress2.SetValue(ShareOfCurrent(received, sizes));
        if (--framesOfDots >= 0) return;
        framesOfDots = FramesOfDots;
        dots = dots == MostDots ? 0 : dots + 1;
        downloadText1.Value = "データダウンロード中" + new string('.', dots);
    }

    protected static long[] AddSizes(IEnumerable<ManifestData> rows)
    {
        var sum = 0L;
        return [.. rows.Select(row => sum += row.size)];
    }

    /// <summary>As if the bundles came one after the other.</summary>
    static float ShareOfCurrent(long received, long[] sizes)
    {
        var index = Array.FindLastIndex(sizes, size => size <= received);
        if (index == sizes.Length - 1) return 1;
        var start = index < 0 ? 0 : sizes[index];
        return (float)(received - start) / (sizes[index + 1] - start);
    }

    static float Megabytes(long bytes) => bytes / 1024f / 1024f;
}
