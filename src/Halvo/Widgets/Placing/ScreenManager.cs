using System;
using System.Collections;
using Engine;

namespace Halvo;

/// <summary>
/// The shape of the screen: class of proportions, and the part that nothing of the device covers, as parts of the screen and in units of
/// the interface. How finely it is drawn, the player chooses.
/// </summary>
public static class ScreenManager
{
    const int EconomyWidth = 800;
    const int EconomyHeight = 480;

    static ScreenManager()
    {
        EngineHost.Reset += TakeSize;
        TakeSize();
    }

    public enum AspectType
    {
        Undefined = 0,
        Between1_33And1_78 = 1,
        SmallerThan1_33 = 2,
        LargerThan1_78 = 3,
    }

    /// <summary>In parts of the screen; y counts from the top.</summary>
    public static Area safeArea { get; private set; } = new(0, 0, 1, 1);

    /// <summary>Real pixels of the window, as large as it is now.</summary>
    public static int physicalWidth => Screen.Window.Width;

    public static int physicalHeight => Screen.Window.Height;

    public static int width { get; private set; }

    public static int height { get; private set; }

    public static float safeAreaCanvasWidth { get; private set; }

    public static float safeAreaCanvasHeight { get; private set; }

    public static float safeAreaCanvasOffsetTop { get; private set; }

    public static float safeAreaCanvasOffsetBottom { get; private set; }

    public static float safeAreaCanvasOffsetLeft { get; private set; }

    public static float safeAreaCanvasOffsetRight { get; private set; }

    public static AspectType aspectType { get; private set; }

    /// <summary>The interface is as wide as the screen; otherwise it is as high.</summary>
    public static bool isFitWidth { get; private set; }

    public static bool hasSafeArea => safeArea.X != 0 || safeArea.Right != 1 || safeArea.Y != 0 || safeArea.Top != 1;

    public static AspectType GetAspectType(int width, int height) =>
        width * 3 < height * 4 ? AspectType.SmallerThan1_33
        : width * Const.referenceScreenHeight > height * Const.referenceScreenWidth ? AspectType.LargerThan1_78
        : AspectType.Between1_33And1_78;

    public static bool GetIsFitWidth(AspectType type) => type != AspectType.LargerThan1_78;

    public static void InitSafeArea() => SetSafeArea(new Area(0, 0, Screen.Width, Screen.Height), Screen.Width, Screen.Height);

    public static void SetSafeArea(Area rect, float referenceWidth, float referenceHeight) =>
        safeArea = new Area(rect.X / referenceWidth, rect.Y / referenceHeight, rect.Width / referenceWidth, rect.Height / referenceHeight);

    /// <summary>A phone with a notch, to try layouts on.</summary>
    public static void SetIPhoneXSafeArea() => SetSafeArea(new Area(132, 0, 2172, 1062), 2436, 1125);

    public static Area GetSafeArea(float referenceWidth, float referenceHeight) => new(
        safeArea.X * referenceWidth, safeArea.Y * referenceHeight, safeArea.Width * referenceWidth, safeArea.Height * referenceHeight);

    public static void SetSafeAreaCanvas()
    {
        var (safeWidth, safeHeight) = (width * safeArea.Width, height * safeArea.Height);
        var scale = isFitWidth ? Const.referenceScreenWidth / safeWidth : Const.referenceScreenHeight / safeHeight;
        (safeAreaCanvasWidth, safeAreaCanvasHeight) = (safeWidth * scale, safeHeight * scale);
        var (across, down) = (safeAreaCanvasWidth / safeArea.Width, safeAreaCanvasHeight / safeArea.Height);
        safeAreaCanvasOffsetTop = down * safeArea.Y;
        safeAreaCanvasOffsetBottom = down * (1 - safeArea.Top);
        safeAreaCanvasOffsetLeft = across * safeArea.X;
        safeAreaCanvasOffsetRight = across * (1 - safeArea.Right);
    }

    static void TakeSize()
    {
        (width, height) = (Screen.Width, Screen.Height);
        aspectType = GetAspectType(width, height);
        InitSafeArea();
        isFitWidth = GetIsFitWidth(aspectType);
        SetSafeAreaCanvas();
    }

    // How finely the game draws: the player's choice, kept for the next start.

    public enum Setting
    {
        Economy = 0,
        Default = 1,
        Fine = 2,
    }

    /// <summary>A desktop has the strength for its own pixels, unless the player says otherwise.</summary>
    public static Setting LoadSetting() =>
        (Setting)Preferences.GetInt(PlayerPrefsKey.RESOLUTION_SETTING, (int)Setting.Fine) is var setting && Enum.IsDefined(setting) ? setting : Setting.Default;

    public static void SaveSetting(Setting setting)
    {
        Preferences.Set(PlayerPrefsKey.RESOLUTION_SETTING, (int)setting);
        Preferences.Save();
    }

    /// <summary>Before the first screen is built.</summary>
    public static IEnumerator CoInitialize() => CoSetResolution(LoadSetting());

    /// <summary>Takes effect after a frame. Places and sizes on the screen stay as they are.</summary>
    public static IEnumerator CoSetResolution(Setting setting)
    {
        GetResolution(out var width, out var height, setting);
        // Whoever wants all pixels also wants those of a window that grows later.
        Screen.Resolution = setting == Setting.Fine ? null : (width, height);
        yield return null;
        yield return null;
        TakeSize();
    }

    /// <summary>The real pixels, bars included: the side that fills the interface gets its wished length if the window has it, the other one follows.</summary>
    public static void GetResolution(out int width, out int height, Setting setting)
    {
        var isWide = physicalWidth * Const.referenceScreenHeight > physicalHeight * Const.referenceScreenWidth;
        if (isWide)
        {
            height = Math.Min(Choose(setting, EconomyHeight, Const.referenceScreenHeight, physicalHeight), physicalHeight);
            width = (int)((float)physicalWidth * height / physicalHeight);
        }
        else
        {
            width = Math.Min(Choose(setting, EconomyWidth, Const.referenceScreenWidth, physicalWidth), physicalWidth);
            height = (int)((float)physicalHeight * width / physicalWidth);
        }
    }

    static int Choose(Setting setting, int economy, int standard, int fine) => setting switch
    {
        Setting.Economy => economy,
        Setting.Default => standard,
        Setting.Fine => fine,
        _ => 0,
    };
}
