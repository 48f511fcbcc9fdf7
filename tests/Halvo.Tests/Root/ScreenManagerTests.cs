using System.Collections;
using Ardun;
using Engine;
using Xunit;

namespace Halvo.Tests.Root;

public class ScreenManagerTests : HostTest
{
    public ScreenManagerTests() => ScreenManager.InitSafeArea();

    [Theory]
    [InlineData(2048, 1536, ScreenManager.Setting.Default, 1136, 852, ScreenManager.AspectType.Between1_33And1_78, 1136, 852)]
    [InlineData(1920, 1080, ScreenManager.Setting.Default, 1137, 640, ScreenManager.AspectType.LargerThan1_78, 1137, 640)]
    [InlineData(1920, 1080, ScreenManager.Setting.Economy, 853, 480, ScreenManager.AspectType.LargerThan1_78, 1137.33f, 640)]
    [InlineData(1136, 640, ScreenManager.Setting.Economy, 800, 450, ScreenManager.AspectType.LargerThan1_78, 1137.78f, 640)]
    [InlineData(2960, 1440, ScreenManager.Setting.Fine, 2960, 1440, ScreenManager.AspectType.LargerThan1_78, 1315.56f, 640)]
    [InlineData(1080, 1920, ScreenManager.Setting.Default, 1136, 2019, ScreenManager.AspectType.SmallerThan1_33, 1136, 2019)]
    public void ResolutionFollowsScreenAndSetting(
        int physicalWidth, int physicalHeight, ScreenManager.Setting setting, int width, int height, ScreenManager.AspectType type, float canvasWidth, float canvasHeight)
    {
        Screen.SetResolution(physicalWidth, physicalHeight);
        Frames(2);
        ScreenManager.SaveSetting(setting);
        var done = false;
        ScriptRunner.StartCoroutine(Initialize());
        Wait(() => done);
        Assert.Equal((width, height, type), (ScreenManager.width, ScreenManager.height, ScreenManager.aspectType));
        Assert.Equal(canvasWidth, ScreenManager.safeAreaCanvasWidth, 0.01f);
        Assert.Equal(canvasHeight, ScreenManager.safeAreaCanvasHeight, 0.01f);
        Assert.False(ScreenManager.hasSafeArea);

        IEnumerator Initialize()
        {
            yield return ScreenManager.CoInitialize();
            done = true;
        }
    }

    [Fact]
    public void DamagedSettingCountsAsNone()
    {
        Preferences.Set("hvo_resolution_setting", 7);
        Assert.Equal(ScreenManager.Setting.Default, ScreenManager.LoadSetting());
    }
}
