/*
 * Lets the player set mute and three volumes and hear the change at once. Init fills the sliders
 * from the SoundManager, so stored values reach the page only by way of LoadAndSetVolumes. From
 * StartScene on it runs the other way: OnUpdate writes switch and sliders to the manager in each
 * update and stores changes at intervals. Until isStartScene is set, neither OnUpdate nor Format
 * writes anything, and slider callbacks play no samples.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Four things to set, and the radio answers at once. Each step of a volume is 0.3 dB, and 0 is silence.</summary>
public sealed class SettingSoundScene : SettingPage
{
    const float SaveInterval = 2;
    const int DefaultVolume = 85;
    const float ToDecibelScale = 0.3f;
    const float ToDecibelOffset = -29.94f;
    const float InternalVoiceVolumeMultiplier = 1.5f;

    [Layout] Slider bgmSlider = null!;
    [Layout] Slider seSlider = null!;
    [Layout] Slider voiceSlider = null!;
    [Layout] Text bgmSliderValueText = null!;
    [Layout] Text seSliderValueText = null!;
    [Layout] Text voiceSliderValueText = null!;

    /// <summary>The two looks of the switch: sound on, sound off.</summary>
    [Layout] SceneObject onLook = null!;

    [Layout] SceneObject offLook = null!;
    [Layout] UiRect loudspeaker = null!;
    [Layout] ColorTintGroup faders = null!;

    bool isSoundOn;

    /// <summary>What the radio was told last.</summary>
    bool? isPlaying;

    bool isStartScene;
    bool dirty;
    float saveTimer;

    /// <summary>
    /// Reads the manager of the current BaseScene on each use; both must exist while this page is
    /// alive.
    /// </summary>
    static SoundManager Sound => BaseScene.instance!.soundManager!;

    public override void StartScene()
    {
        base.StartScene();
        isStartScene = true;
    }

    public static void LoadAndSetVolumes(SoundManager soundManager)
    {
        // A missing key counts as 0, so sound is on until the player turns it off.
        var mute = Preferences.GetInt(PlayerPrefsKey.SOUND_SETTING_MUTE, 0) == 1;
        int bgm = Preferences.GetInt(PlayerPrefsKey.SOUND_SETTING_VOLUME_BGM, DefaultVolume), se = Preferences.GetInt(PlayerPrefsKey.SOUND_SETTING_VOLUME_SE, DefaultVolume), voice = Preferences.GetInt(PlayerPrefsKey.SOUND_SETTING_VOLUME_VOICE, DefaultVolume);
        Debug.Log($"LoadVolumes: mute={mute} bgm={bgm} se={se} voice={voice}");
        SetVolumeInternal(soundManager, mute, bgm, se, voice);
    }

    public static void SetVolumeInternal(SoundManager soundManager, bool mute, int bgm, int se, int voice)
    {
        soundManager.isMute = mute;
        soundManager.bgmVolume = ToInternalVolume(bgm);
        soundManager.seVolume = ToInternalVolume(se);
        soundManager.voiceVolume = ToInternalVolume(voice) * InternalVoiceVolumeMultiplier;
    }

    /// <summary>
    /// 50 becomes 50 * 0.3 - 29.94 = -14.94 dB; 0 skips the formula to give true silence.
    /// </summary>
    public static float ToInternalVolume(int uiValue) => uiValue == 0 ? 0 : SoundManager.FromDecibel(uiValue * ToDecibelScale + ToDecibelOffset);

    /// <summary>
    /// Undoes ToInternalVolume: -14.94 dB gives 15 / 0.3 = 50. Rounding comes before the cast,
    /// which would otherwise cut a 49.999 left by float arithmetic down to 49, and the clamp keeps
    /// levels set elsewhere within the slider's range.
    /// </summary>
    public static int FromInternalVolume(float internalValue) =>
        internalValue <= 0 ? 0 : Math.Clamp((int)MathF.Round((SoundManager.ToDecibel(internalValue) - ToDecibelOffset) / ToDecibelScale), 0, 100);

    protected override void Init()
    {
        base.Init();
        (isStartScene, isPlaying) = (false, null);
        // Filling the sliders may raise their callbacks, so isStartScene has to be false by now.
        ReadVolumes();
    }

    protected override void Format()
    {
        // Stores a change that was still waiting for the timer when the page goes. A page that
        // never started has nothing of the player's to store.
        if (isStartScene) SaveVolumes();
        base.Format();
    }

    protected override void OnUpdate()
    {
        if (!isStartScene) return;
        SetVolume();
        ShowSound();
        // The timer also runs while nothing changes. After 5 quiet seconds a change is stored in
        // the next update; one made 0.5 s after a save waits another 1.5 s.
        saveTimer += Time.Delta;
        if (!dirty || saveTimer < SaveInterval) return;
        (dirty, saveTimer) = (false, 0);
        SaveVolumes();
    }

    void ReadVolumes()
    {
        isSoundOn = !Sound.isMute;
        bgmSlider.Value = FromInternalVolume(Sound.bgmVolume);
        seSlider.Value = FromInternalVolume(Sound.seVolume);
        // SetVolumeInternal multiplied the voice, so without the division the slider would creep
        // up each time the page opens.
        voiceSlider.Value = FromInternalVolume(Sound.voiceVolume / InternalVoiceVolumeMultiplier);
        ShowValues();
    }

    void SetVolume()
    {
        // The cast cuts 84.7 to 84 just as ShowValues and SaveVolumes do, so what is heard, shown
        // and stored agree.
        SetVolumeInternal(Sound, !isSoundOn, (int)bgmSlider.Value, (int)seSlider.Value, (int)voiceSlider.Value);
        // Music that nobody could hear was never begun.
        var isHeard = isSoundOn && bgmSlider.Value > 0;
        // After Init isPlaying is null and equals neither value, so the first update always starts
        // or stops the music. Later only a change counts: sliding from 40 to 60 does not start the
        // track again.
        if (isPlaying == isHeard) return;
        isPlaying = isHeard;
        if (isHeard) SoundData.PlayBgm(GetType());
        else BaseScene.StopBgm(0.5f);
    }

    /// <summary>The membrane moves while something is heard.</summary>
    void ShowSound()
    {
        // The scale swings between 1 and 1 + 0.012 * Part. The remainder is taken before narrowing
        // to float, so the movement stays smooth when Time.Now has grown large.
        var push = isSoundOn && bgmSlider.Value > 0 ? 0.012f * MathF.Abs(MathF.Sin((float)(Time.Now * 7 % MathF.Tau))) * bgmSlider.Part : 0;
        loudspeaker.LocalScale = new System.Numerics.Vector3(1 + push, 1 + push, 1);
    }

    void ShowValues()
    {
        bgmSliderValueText.Value = $"{(int)bgmSlider.Value}";
        seSliderValueText.Value = $"{(int)seSlider.Value}";
        voiceSliderValueText.Value = $"{(int)voiceSlider.Value}";
        onLook.Active = isSoundOn;
        offLook.Active = !isSoundOn;
        faders.tintColor = isSoundOn ? Color.White : new Color(0.72f, 0.7f, 0.76f);
    }

    void OnChange()
    {
        dirty = true;
        ShowValues();
    }

    [Layout]
    void OnClickSoundSwitch()
    {
        isSoundOn = !isSoundOn;
        OnChange();
        // Applies the switch at once instead of in the next update.
        SetVolume();
    }

    [Layout] void OnChangeBGMSliderValue() => OnChange();

    [Layout]
    void OnChangeSESliderValue()
    {
        OnChange();
        // The sound lets the player judge the new level; it is held back while Init fills the
        // slider.
        if (isStartScene) SoundData.Play(SoundData.ButtonSe.BasicButton);
    }

    [Layout]
    void OnChangeCVSliderValue()
    {
        OnChange();
        // Without a sample entry, or with an empty cvName, the slider still works but stays mute.
        if (!isStartScene || NpcBattleReactionMasterData.Get(MasterData.Constant.SAMPLE_VOICE_NPC_BATTLE_REACTION_MASTER_ID) is not { cvName.Length: > 0 } sample) return;
        // Dragging raises many changes, and the samples would otherwise pile up.
        BaseScene.StopAllVoices();
        BaseScene.PlayVoice(sample.cvName, sample.npcId);
    }

    [Layout]
    void OnClickResetButton()
    {
        // The manager has to be set first, because ReadVolumes takes switch and sliders from it.
        SetVolumeInternal(Sound, mute: false, DefaultVolume, DefaultVolume, DefaultVolume);
        ReadVolumes();
        dirty = true;
    }

    void SaveVolumes()
    {
        int bgm = (int)bgmSlider.Value, se = (int)seSlider.Value, voice = (int)voiceSlider.Value;
        Preferences.Set(PlayerPrefsKey.SOUND_SETTING_MUTE, isSoundOn ? 0 : 1);
        Preferences.Set(PlayerPrefsKey.SOUND_SETTING_VOLUME_BGM, bgm);
        Preferences.Set(PlayerPrefsKey.SOUND_SETTING_VOLUME_SE, se);
        Preferences.Set(PlayerPrefsKey.SOUND_SETTING_VOLUME_VOICE, voice);
        Preferences.Save();
        Debug.Log($"SaveVolumes: mute={!isSoundOn} bgm={bgm} se={se} voice={voice}");
    }
}
