using Engine;

namespace Halvo;

public sealed class SettingGraphicsScene : SceneRoot
{
    public static int LoadFrameRateSetting() => Preferences.GetInt("hvo_framerate_setting", 30);
}
