using System;
using System.Collections;
using System.IO;
using Ardun.Assets;
using Ardun.Util;
using Engine;

namespace Halvo;

/// <summary>Deletes what has been downloaded, after a question, and begins at the title again. The account is not touched.</summary>
public sealed class ClearCachePopup : BaseScript
{
    [Ardun.Practices.ServiceLocation.Inject] GeneralPopupManager generalPopupManager = null!;

    GeneralPopup? notice;

    public void Open() => PopupUtil.ShowConfirm("キャッシュデータ削除確認", "キャッシュデータを削除し、アプリを再起動します。\nアカウントのデータは削除されません。", isOk =>
    {
        if (isOk) Ardun.ScriptRunner.StartCoroutine(CoClearAssetCache());
    });

    IEnumerator CoClearAssetCache()
    {
        var isRead = false;
        using var wait = new ShieldObject(ShieldObject.Type.Clear);
        notice = generalPopupManager.Create(GeneralPopupManager.PopupDesign.Circle).SetTitle("キャッシュデータ削除中")
            .SetMessage("キャッシュデータを削除しています。\nしばらくおまちください。\nこの操作には数分かかる場合もあります。\n削除が完了するとタイトル画面へ戻ります。").SetButtonSetting(GeneralPopupButtonSetting.None).SetBackKeyDisable(true).Open();
        while (HalvoAssetManager.instance.provider?.Cache is { IsCacheReady: false } || BaseScene.instance?.bootManager is { isStoring: true }) yield return null;
        if (!TryClear())
        {
            DebugUtil.ReportBug("ClearCachePopup: Caching.ClearCache() failed.");
            PopupUtil.ShowAlert("エラー", "キャッシュデータ削除に失敗しました\n" + (sceneManager.currentMainScene == typeof(TopScene)
                ? "アプリ再起動後に再度お試しください。ご迷惑をおかけします。"
                : "アプリ再起動後、タイトル画面からの\nキャッシュデータ削除をお試しください。")).OnClose(() => isRead = true);
            wait.Dispose();
            while (!isRead) yield return null;
        }
        Guard.Run(TextFileUtil.DeleteCacheDirectoryFiles);
        Guard.Run(MovieDownloadScene.DeleteTutorialMovie);
        for (var shown = 0f; shown < 1; shown += Time.UnscaledDelta) yield return null;
        notice.Close();
        if (sceneManager.currentMainScene == typeof(TopScene)) sceneManager.DestroyScene<TopMenuWindow>();
        else sceneManager.ChangeScene<TopScene>();
    }

    /// <summary>Files that are in use cannot be deleted everywhere, so the bundles are closed first. What was loaded from them stays.</summary>
    static bool TryClear()
    {
        try
        {
            AssetManager.UnloadAssetBundles();
            HalvoAssetManager.instance.provider?.Cache.DeleteAll();
            return BundleCache.Clear();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Debug.LogWarning("ClearCachePopup: " + error.Message);
            return false;
        }
    }
}
