using Engine;

namespace Halvo;

/// <summary>What the week pays.</summary>
public sealed class WeeklyRewardPopupScene : PopupSceneRoot
{
    [Layout] RewardList rewardList = null!;

    public static void Open(SceneManager sceneManager) => Open<WeeklyRewardPopupScene>(sceneManager, new object());

    protected override void Show() => rewardList.SetupWeekly();

    protected override void OnClosed()
    {
        rewardList.ClearData();
        sceneManager.RemoveScene<WeeklyRewardPopupScene>();
    }
}
