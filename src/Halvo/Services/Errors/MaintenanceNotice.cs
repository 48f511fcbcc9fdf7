/*
 * Open picks one of two ways to announce maintenance. Away from the title screen it shows a fixed
 * alert and goes back there; on the title screen, once start has been pressed, it runs Fetch to
 * download the notice, which Read unpacks.
 */
using System;
using System.Collections;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo.Models;

/// <summary>Tells the player that the servers are closed; on the title screen with the notice that the content server holds.</summary>
static class MaintenanceNotice
{
    /// <summary>
    /// True while Fetch runs, so that repeated calls of Open do not start a second download.
    /// </summary>
    static bool isFileLoading;

    /// <summary>
    /// Static state can outlast a reset of the engine; a flag left true would make Open return at
    /// once.
    /// </summary>
    static MaintenanceNotice() => EngineHost.Reset += () => isFileLoading = false;

    public static void Open()
    {
        if (isFileLoading) return;
        var scenes = ServiceLocator.Current.GetInstance<SceneManager>();
        if (scenes.GetActiveScene<TopScene>() is not { } top)
        {
            // Loading is cancelled first, and the alert is opened from the callback.
            scenes.CancelLoading(() => PopupUtil.ShowAlert("エラー", "現在メンテナンス中です。タイトル画面に戻ります。")
                .SetParent(GeneralPopupParent.OverShield)
                .OnClose(() => scenes.ChangeScene<TopScene>(null, true)));
        }
        else if (top.isStartButtonClicked && !top.IsMaintenancePopupShown())
        {
            ScriptRunner.Run(Fetch(scenes, top));
        }
    }

    static IEnumerator Fetch(SceneManager scenes, TopScene top)
    {
        var shield = ServiceLocator.Current.GetInstance<HalvoShield>().networkingShield;
        isFileLoading = true;
        shield.Display();
        try
        {
            Debug.Log(Config.maintenanceFileUrl);
            var file = new WebRequest(Config.maintenanceFileUrl);
            yield return file;
            // A failed download and an unreadable file both end as null and get the default
            // message below.
            var notice = file.Error == null ? Read(file.Bytes) : null;
            if (notice == null)
            {
                Debug.Log("MaintenanceFile Not Found");
                notice = new MaintenanceInfoMasterData { isDefaultMessage = true };
            }
            // The player may have left the title screen during the download, so the scene is
            // checked again.
            if (scenes.currentMainScene == typeof(TopScene)) top.ShowMaintenancePopup(notice);
            else scenes.ChangeScene<TopScene>(notice, true);
        }
        finally
        {
            // Stands in finally so that an exception while showing the notice leaves neither the
            // flag set nor the shield up.
            isFileLoading = false;
            shield.Hide();
        }
    }

    static MaintenanceInfoMasterData? Read(byte[] file)
    {
        try
        {
            // Decompression comes before parsing; an exception from either is caught and becomes
            // null.
            return Json.Read<Document>(CompressUtil.Decompress(file))!.result;
        }
        catch (Exception)
        {
            Debug.LogError("SerializeData Deserialize Error");
            return null;
        }
    }

    sealed class Document
    {
        [JsonKey(Required = true)] public MaintenanceInfoMasterData? result { get; set; }
    }
}
