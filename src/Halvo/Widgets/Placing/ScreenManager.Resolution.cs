using System;
using System.Collections;
using Engine;

namespace Halvo;

/// <summary>How finely the game draws: the player's choice, kept for the next start.</summary>
public static partial class ScreenManager
{
    const string SettingKey = "hvo_resolution_setting";
    const int EconomyWidth = 800;
    const int EconomyHeight = 480;

    public enum Setting
    {
        Economy = 0,
        Default = 1,
        Fine = 2,
    }

    /// <summary>A damaged setting counts as none.</summary>
    public static Setting LoadSetting() =>
        (Setting)Preferences.GetInt(SettingKey, (int)Setting.Default) is var setting && Enum.IsDefined(setting) ? setting : Setting.Default;

    public static void SaveSetting(Setting setting)
    {
        Preferences.Set(SettingKey, (int)setting);
        Preferences.Save();
    }

    /// <summary>Before the first screen is built.</summary>
    public static IEnumerator CoInitialize()
    {
        Measure();
        yield return CoSetResolution(LoadSetting());
    }

    public static IEnumerator CoSetResolution(Setting setting)
    {
        GetResolution(out var width, out var height, setting);
        return CoSetResolution(width, height);
    }

    /// <summary>Takes effect after a frame; a real change is asked for twice, as some systems fall back after the first time.</summary>
    public static IEnumerator CoSetResolution(int width, int height)
    {
        var times = width == physicalWidth && height == physicalHeight ? 1 : 2;
        for (var i = 0; i < times; i++)
        {
            Screen.SetResolution(width, height);
            yield return null;
            yield return null;
        }
        TakeSize();
    }

    /// <summary>The side that fills the interface gets its wished length, the other one follows.</summary>
    public static void GetResolution(out int width, out int height, Setting setting)
    {
        var isWide = physicalWidth * Const.referenceScreenHeight > physicalHeight * Const.referenceScreenWidth;
        if (isWide)
        {
            height = Choose(setting, EconomyHeight, Const.referenceScreenHeight, physicalHeight);
            width = (int)((float)physicalWidth * height / physicalHeight);
        }
        else
        {
            width = Choose(setting, EconomyWidth, Const.referenceScreenWidth, physicalWidth);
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
