/*
 * Checks how ScreenManager gets from the window and the stored setting to the pixels drawn and the
 * size of the interface. Some tests make an EngineHost of their own for the shape they need, while
 * those that save a setting use the host of the base class and run the initialization through
 * Start.
 */
using System.Collections;
using Ardun;
using Engine;
using Xunit;

namespace Halvo.Tests.Root;

public class ScreenManagerTests : HostTest
{
    public ScreenManagerTests() => ScreenManager.InitSafeArea();

    [Theory]
    [InlineData(1920, 1080, "853x480 1137x640 1920x1080")]
    [InlineData(2960, 1440, "986x480 1315x640 2960x1440")]
    [InlineData(2048, 1536, "800x600 1136x852 2048x1536")]
    [InlineData(1136, 640, "800x450 1136x640 1136x640")]
    // More pixels than the window has would only cost.
    [InlineData(900, 600, "800x533 900x600 900x600")]
    public void ChoicesTellThePixelsOfTheWindow(int width, int height, string expected)
    {
        using var host = new EngineHost(new HostOptions { Graphics = false, WindowSize = (width, height) });
        // In these rows windows of 16:9 or wider keep a height of 480 or 640, and narrower ones a
        // width of 800 or 1136; the other side is cut to whole pixels. 1920x1080 gives 480 * 1920
        // / 1080 = 853, and 900x600 gives 800 * 600 / 900 = 533.
        Assert.Equal(expected, $"{Tell(ScreenManager.Setting.Economy)} {Tell(ScreenManager.Setting.Default)} {Tell(ScreenManager.Setting.Fine)}");

        static string Tell(ScreenManager.Setting setting)
        {
            ScreenManager.GetResolution(out var width, out var height, setting);
            return $"{width}x{height}";
        }
    }

    [Fact]
    public void FewerPixelsChangeNothingElse()
    {
        Assert.Equal(ScreenManager.Setting.Fine, ScreenManager.LoadSetting());
        Start(ScreenManager.Setting.Economy);
        Assert.Equal((800, 450), Screen.Resolution);
        // The interface keeps its 1136x640 while only 800x450 pixels are drawn. 1136 / 640 is
        // 1.775, just below the wide type.
        Assert.Equal((1136, 640, ScreenManager.AspectType.Between1_33And1_78), (ScreenManager.width, ScreenManager.height, ScreenManager.aspectType));
        Start(ScreenManager.Setting.Fine);
        // The finest setting asks for no resolution of its own.
        Assert.Null(Screen.Resolution);
    }

    [Theory]
    [InlineData(2048, 1536, ScreenManager.AspectType.Between1_33And1_78, 1136, 852)]
    [InlineData(1920, 1080, ScreenManager.AspectType.LargerThan1_78, 1137.78f, 640)]
    [InlineData(1080, 1920, ScreenManager.AspectType.SmallerThan1_33, 1136, 2019.56f)]
    public void TheInterfaceFollowsTheShapeOfTheScreen(int width, int height, ScreenManager.AspectType type, float canvasWidth, float canvasHeight)
    {
        using var host = new EngineHost(new HostOptions { Graphics = false, Width = width, Height = height });
        Assert.Equal(type, ScreenManager.aspectType);
        // Wide screens keep the height of 640, the others the width of 1136: 1136 * 1920 / 1080 =
        // 2019.56.
        Assert.Equal(canvasWidth, ScreenManager.safeAreaCanvasWidth, 0.01f);
        Assert.Equal(canvasHeight, ScreenManager.safeAreaCanvasHeight, 0.01f);
        Assert.False(ScreenManager.hasSafeArea);
    }

    [Fact]
    public void DamagedSettingCountsAsTheMiddleOne()
    {
        // With nothing stored the setting is Fine, but a stored 7 is read as Default.
        Preferences.Set("hvo_resolution_setting", 7);
        Assert.Equal(ScreenManager.Setting.Default, ScreenManager.LoadSetting());
    }

    void Start(ScreenManager.Setting setting)
    {
        // The setting is saved first, because the initialization is what puts it into effect.
        ScreenManager.SaveSetting(setting);
        var done = false;
        ScriptRunner.StartCoroutine(Initialize());
        Wait(() => done);

        IEnumerator Initialize()
        {
            yield return ScreenManager.CoInitialize();
            done = true;
        }
    }
}
