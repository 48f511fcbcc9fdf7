using System.Globalization;

namespace Halvo;

public static class AchievementKeys
{
    extension(PlayerPrefsKey)
    {
        public static string GetGpgsAchievementProgress(GpgsManager.Achievement achievement) =>
            "hvo_gpgs_achievement_complete_" + ((int)achievement).ToString(CultureInfo.InvariantCulture);
    }
}
