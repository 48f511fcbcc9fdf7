using Ardun.Practices.ServiceLocation;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The title screen.</summary>
public sealed class TopScene : SceneRoot
{
    public bool isStartButtonClicked { get; set; }

    public MaintenanceInfoMasterData? Maintenance { get; private set; }

    public static void ReturnToTopSceneSafe() => ServiceLocator.Current.GetInstance<SceneManager>().ChangeScene<TopScene>(null, true);

    public bool IsMaintenancePopupShown() => Maintenance != null;

    public void ShowMaintenancePopup(MaintenanceInfoMasterData maintenanceData) => Maintenance ??= maintenanceData;
}
