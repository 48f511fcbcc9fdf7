using System;

namespace Halvo;

public static class SoundData
{
    public enum ButtonSe
    {
        None = 0,
        BasicButton = 1,
        Cancel = 2,
        Ok = 3,
        OnOff = 4,
        ChangeScene = 6,
        Back = 10,
        Banner = 13,
        ScrollArrow = 14,
        Icon = 15,
        Toggle = 23,
        TapToStart = 25,
    }

    public static void Play(ButtonSe se, bool loop = false) => BaseScene.PlaySe(ToFileName(se), loop: loop);

    public static string ToFileName(ButtonSe se) => se switch
    {
        ButtonSe.None => "",
        ButtonSe.BasicButton or ButtonSe.Back => "se_button_yellow",
        ButtonSe.Cancel => "se_button_purple",
        ButtonSe.Ok => "se_button_orange",
        ButtonSe.OnOff => "se_button_filter_on",
        ButtonSe.ChangeScene => "se_scene_change",
        ButtonSe.Banner => "se_banner",
        ButtonSe.ScrollArrow => "se_banner_scroll",
        ButtonSe.Icon => "se_button_icon",
        ButtonSe.Toggle => "se_toggle",
        ButtonSe.TapToStart => "se_game_start",
        _ => throw new ArgumentException("Undefined Se:" + (int)se),
    };

    public static bool hasButtonSeCache => false;

    public static bool hasCommonSeCache => false;

    public static bool hasGachaSeCache => false;

    public static bool hasSkillGearItemSeCache => false;

    public static bool hasFactionNotifySeCache => false;

    public static void UnloadButtonSe() { }

    public static void UnloadCommonSe() { }

    public static void UnloadGachaSe() { }

    public static void UnloadSkillGearItemSe() { }

    public static void UnloadFactionNotifySe() { }

    public static void Play(Bgm type) { }

    public static void PlayBgm(Type sceneType) { }

    public enum Bgm { MainTheme = 1, Faction1 = 21, Faction2 = 22, Faction3 = 23, Faction4 = 24, Faction5 = 25 }
}
