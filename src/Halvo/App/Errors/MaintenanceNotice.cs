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
    static bool isFileLoading;

    static MaintenanceNotice() => EngineHost.Reset += () => isFileLoading = false;

    static SceneManager Scenes => Managers.Get<SceneManager>();

    public static void Open()
    {
        if (isFileLoading || LaunchScene.isStarting) return;
        var scenes = Scenes;
        if (scenes.GetActiveScene<TopScene>() is not { } top)
        {
            scenes.CancelLoading(() => PopupUtil.ShowAlert(Const.PopupTagErrorMaintenance, "エラー", "現在メンテナンス中です。タイトル画面に戻ります。")
                .SetParent(GeneralPopupParent.OverShield)
                .OnClose(() => scenes.CancelLoading(() => scenes.ChangeScene<TopScene>(null, true))));
        }
        // The title begins undisturbed: its own boot may fail as long as the player has not asked for anything.
        else if (top.isStartButtonClicked) Open(top);
    }

    /// <summary>On the title, for a player who has asked for something that needs the servers.</summary>
    public static void Open(TopScene top)
    {
        if (!isFileLoading && !top.IsMaintenancePopupShown()) ScriptRunner.Run(Fetch(Scenes, top));
    }

    static IEnumerator Fetch(SceneManager scenes, TopScene top)
    {
        var shield = Managers.Get<HalvoShield>().networkingShield;
        isFileLoading = true;
        shield.Display();
        try
        {
            Debug.Log(Config.maintenanceFileUrl);
            var file = new WebRequest(Config.maintenanceFileUrl);
            yield return file;
            var notice = file.Error == null ? Read(file.Bytes) : null;
            if (notice == null)
            {
                Debug.Log("MaintenanceFile Not Found");
                notice = new MaintenanceInfoMasterData { isDefaultMessage = true };
            }
            if (scenes.currentMainScene == typeof(TopScene)) top.ShowMaintenancePopup(notice);
            else scenes.ChangeScene<TopScene>(notice, true);
        }
        finally
        {
            isFileLoading = false;
            shield.Hide();
        }
    }

    static MaintenanceInfoMasterData? Read(byte[] file)
    {
        try
        {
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
