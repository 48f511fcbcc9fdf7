/*
 * Turns slider values from 0 to 100 into the levels SoundManager works with, and back.
 * LoadAndSetVolumes reads the stored values, or 85 where none are stored, and SetVolumeInternal
 * writes them to the manager.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>What the sliders mean: each step is 0.3 dB, and 0 is silence.</summary>
public sealed partial class SettingSoundScene
{
    const string MuteKey = "hvo_sound_mute", BgmKey = "hvo_sound_volume_bgm", SeKey = "hvo_sound_volume_se", VoiceKey = "hvo_sound_volume_voice";
    const int DefaultVolume = 85;
    const float ToDecibelScale = 0.3f;
    const float ToDecibelOffset = -29.94f;
    const float InternalVoiceVolumeMultiplier = 1.5f;

    public static void LoadAndSetVolumes(SoundManager soundManager)
    {
        var mute = Preferences.GetInt(MuteKey, 0) == 1;
        int bgm = Preferences.GetInt(BgmKey, DefaultVolume), se = Preferences.GetInt(SeKey, DefaultVolume), voice = Preferences.GetInt(VoiceKey, DefaultVolume);
        Debug.Log($"LoadVolumes: mute={mute} bgm={bgm} se={se} voice={voice}");
        SetVolumeInternal(soundManager, mute, bgm, se, voice);
    }

    public static void SetVolumeInternal(SoundManager soundManager, bool mute, int bgm, int se, int voice)
    {
        soundManager.isMute = mute;
        soundManager.bgmVolume = ToInternalVolume(bgm);
        soundManager.seVolume = ToInternalVolume(se);
        // The voice gets its extra factor after the conversion, so it has to be divided out before
        // FromInternalVolume.
        soundManager.voiceVolume = ToInternalVolume(voice) * InternalVoiceVolumeMultiplier;
    }

    /// <summary>
    /// 85 gives 85 * 0.3 - 29.94 = -4.44 dB, and 100 gives 0.06 dB. 0 is caught first, since the
    /// formula would make it -29.94 dB, which is quiet but not silent.
    /// </summary>
    public static float ToInternalVolume(int uiValue) => uiValue == 0 ? 0 : SoundManager.FromDecibel(uiValue * ToDecibelScale + ToDecibelOffset);

    public static int FromInternalVolume(float internalValue) =>
        internalValue <= 0 ? 0 : Math.Clamp((int)MathF.Round((SoundManager.ToDecibel(internalValue) - ToDecibelOffset) / ToDecibelScale), 0, 100);
}
