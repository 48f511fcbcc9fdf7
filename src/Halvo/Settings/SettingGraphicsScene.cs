using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Engine;

namespace Halvo;

/// <summary>How finely and how often the game draws, and whether battles tell names and gear. Every choice holds at once.</summary>
public sealed class SettingGraphicsScene : SettingPage
{
    [Layout] List<SettingOption> resoOptions = [];
    [Layout] List<SettingOption> fpsOptions = [];

    /// <summary>Shown, then hidden.</summary>
    [Layout] List<SettingOption> hideOptions = [];

    public enum FpsSetting { Economy = 20, Default = 30, Fine = 60 }

    public static int LoadFrameRateSetting() => Preferences.GetInt(PlayerPrefsKey.FRAMERATE_SETTING, (int)FpsSetting.Default);

    public static bool LoadHideNameAndGearsSetting() => Preferences.GetInt(PlayerPrefsKey.HIDE_NAME_AND_GEARS, 0) != 0;

    protected override void Init()
    {
        base.Init();
        var usual = "";
        foreach (var setting in Enum.GetValues<ScreenManager.Setting>())
        {
            ScreenManager.GetResolution(out var width, out var height, setting);
            var size = $"{width}x{height}";
            // In a small window the two finest are the same, until it grows.
            resoOptions[(int)setting].SetDetail(size == usual ? "窓に合わせる" : size);
            usual = size;
        }
        Choose(resoOptions, (int)ScreenManager.LoadSetting());
        Choose(fpsOptions, ToIndex(LoadFrameRateSetting()));
        Choose(hideOptions, LoadHideNameAndGearsSetting() ? 1 : 0);
    }

    [Layout]
    void OnClickReso(int index)
    {
        var setting = (ScreenManager.Setting)index;
        ScreenManager.SaveSetting(setting);
        Choose(resoOptions, index);
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        ScriptRunner.Run(ScreenManager.CoSetResolution(setting)).OnCompleted(_ => wait.Dispose());
    }

    [Layout]
    void OnClickFps(int index)
    {
        var rate = (int)Enum.GetValues<FpsSetting>()[index];
        Preferences.Set(PlayerPrefsKey.FRAMERATE_SETTING, rate);
        Choose(fpsOptions, index);
        BaseScene.SetFrameRate(rate);
    }

    [Layout]
    void OnClickHide(int index)
    {
        Preferences.Set(PlayerPrefsKey.HIDE_NAME_AND_GEARS, index);
        Choose(hideOptions, index);
    }

    static int ToIndex(int rate) => Array.IndexOf(Enum.GetValues<FpsSetting>(), (FpsSetting)rate) is var index and >= 0 ? index : 1;

    static void Choose(List<SettingOption> options, int chosen)
    {
        foreach (var (i, option) in options.Index()) option.SetChosen(i == chosen);
    }
}
