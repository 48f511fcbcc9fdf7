using Engine;

namespace Halvo;

public sealed class SettingGraphicsScene : SceneRoot
{
    public static int LoadFrameRateSetting() => Preferences.GetInt("hvo_framerate_setting", 30);

    public static bool LoadHideNameAndGearsSetting() => Preferences.GetInt("hvo_hide_name_and_gears_setting", 0) == 1;
}
