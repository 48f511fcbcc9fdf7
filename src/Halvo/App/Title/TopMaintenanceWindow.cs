using System;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The maintenance notice, with a link if there is one.</summary>
public sealed class TopMaintenanceWindow : SceneRoot
{
    [Layout] PopupCommonEffect popupEffect = null!;
    [Layout] Text message = null!;
    [Layout] SceneObject openLinkMessage = null!;
    [Layout] SceneObject openLinkButton = null!;

    Param? param;
    string defaultMessage = "";

    /// <summary>The layout's own message stays outside the announced time and when the server gave none.</summary>
    public override void InitWithParam(object sceneParam)
    {
        param = sceneParam as Param;
        var notice = param?.maintenanceData;
        var isNow = notice?.IsOpen(DateTimeUtil.Now) == true;
        message.Value = isNow && !string.IsNullOrEmpty(notice!.message) ? notice.message : defaultMessage;
        openLinkMessage.Active = openLinkButton.Active = isNow && !string.IsNullOrEmpty(notice!.url);
        popupEffect.Open();
    }

    /// <summary>Not before it knows whom to tell of its closing.</summary>
    public override bool TryClose()
    {
        if (popupEffect.isOpen) Close();
        return true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        defaultMessage = message.Value;
    }

    [Layout] void OnClickOk() => Close();

    [Layout] void OnClockOpenLinkButton() => Browser.Open(param!.maintenanceData.url);

    void Close()
    {
        popupEffect.Hide();
        sceneManager.RemoveScene<TopMaintenanceWindow>();
        sceneManager.GetActiveScene<TopScene>()?.ResetLoginStatus();
        param?.onClose?.Invoke(false);
    }

    public sealed record Param(MaintenanceInfoMasterData maintenanceData, Action<bool>? onClose);
}
