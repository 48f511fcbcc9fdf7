using Halvo.Models.Data;

namespace Halvo;

public sealed partial class TopScene
{
    /// <summary>The notice shown last. It stays until the servers answer again.</summary>
    MaintenanceInfoMasterData? maintenanceData;

    public bool IsMaintenancePopupShown() => sceneManager.IsActive<TopMaintenanceWindow>();

    public void ShowMaintenancePopup(MaintenanceInfoMasterData notice)
    {
        splashAnimationRoot.Active = false;
        maintenanceData = notice;
        if (maintenanceAnimation.isShown) return;
        maintenanceAnimation.Show();
        sceneManager.AddScene<TopMaintenanceWindow>(sceneParam: new TopMaintenanceWindow.Param(notice, HideMaintenancePopup));
    }

    void HideMaintenancePopup(bool immediate)
    {
        if (immediate) maintenanceAnimation.HideImmidiate();
        else maintenanceAnimation.Hide();
        titleAnimation.Play(TitleAnimation.Loop);
    }

    void ForgetMaintenance()
    {
        maintenanceData = null;
        if (maintenanceAnimation.isShown) maintenanceAnimation.Hide();
    }
}
