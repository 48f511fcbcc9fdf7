using Ardun;

namespace Halvo;

/// <summary>The sounds that the code names, and the music of each screen.</summary>
public static partial class SoundData
{
    public static bool hasButtonSeCache => buttons.IsLoaded;
    public static bool hasCommonSeCache => common.IsLoaded;
    public static bool hasGachaSeCache => gacha.IsLoaded;
    public static bool hasSkillGearItemSeCache => skillGearItem.IsLoaded;
    public static bool hasFactionNotifySeCache => factionNotify.IsLoaded;

    public static string ToFileName(Bgm value) => music[value];
    public static string ToFileName(ButtonSe value) => buttons[value];
    public static string ToFileName(CommonSe value) => common[value];
    public static string ToFileName(GachaSe value) => gacha[value];
    public static string ToFileName(SkillGearItemSe value) => skillGearItem[value];
    public static string ToFileName(FactionNotifySe value) => factionNotify[value];

    /// <summary>Music that plays already goes on; none lets it fade out.</summary>
    public static void Play(Bgm type)
    {
        if (type == Bgm.None) SoundManager.For("BGM", "BGM")?.StopBgm(0.5f);
        else SoundManager.For(music[type], "BGM")?.PlayBgm(music[type], loop: true);
    }

    public static void Play(ButtonSe type, bool loop = false) => PlaySe(buttons[type], loop);
    public static void Play(CommonSe type, bool loop = false) => PlaySe(common[type], loop);
    public static void Play(GachaSe type, bool loop = false) => PlaySe(gacha[type], loop);
    public static void Play(SkillGearItemSe type, bool loop = false) => PlaySe(skillGearItem[type], loop);
    public static void Play(FactionNotifySe type, bool loop = false) => PlaySe(factionNotify[type], loop);

    static void PlaySe(string name, bool loop) => SoundManager.For(name, "SE")?.PlaySe(name, loop: loop);

    /// <summary>Keeps a group of effects ready until its Unload has been called as often.</summary>
    public static Operation LoadButtonSe() => buttons.Load();
    public static Operation LoadCommonSe() => common.Load();
    public static Operation LoadGachaSe() => gacha.Load();
    public static Operation LoadSkillGearItemSe() => skillGearItem.Load();
    public static Operation LoadFactionNotifySe() => factionNotify.Load();

    public static void UnloadButtonSe() => buttons.Unload();
    public static void UnloadCommonSe() => common.Unload();
    public static void UnloadGachaSe() => gacha.Unload();
    public static void UnloadSkillGearItemSe() => skillGearItem.Unload();
    public static void UnloadFactionNotifySe() => factionNotify.Unload();
}
