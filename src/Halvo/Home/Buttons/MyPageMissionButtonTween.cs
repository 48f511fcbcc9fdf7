using System.Globalization;
using Engine;

namespace Halvo;

/// <summary>How many missions wait to be received, or that there are new ones.</summary>
public sealed class MyPageMissionButtonTween : BaseScript, IUiComponent
{
    [Layout] SceneObject? batchButtonObj = null;
    [Layout] Text? batchText = null;
    [Layout] SceneObject? newButtonObj = null;

    public void Setup(int completedMissionCount, long latestUserMissionId)
    {
        if (completedMissionCount > 0) SetBatch(true, completedMissionCount.ToString(CultureInfo.InvariantCulture), false);
        else SetBatch(false, "", Preferences.GetInt(PlayerPrefsKey.MISSION_HAS_NEW_TAB) == 1 || latestUserMissionId > MissionWindowState.Obtain().readUserMissionMaxId);
    }

    public void SetBatch(bool isActive, string text, bool isNew)
    {
        if (batchButtonObj != null) batchButtonObj.Active = isActive;
        if (batchText != null) batchText.Value = text;
        if (newButtonObj != null) newButtonObj.Active = isNew;
    }
}
