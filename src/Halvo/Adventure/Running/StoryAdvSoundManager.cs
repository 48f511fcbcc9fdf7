using Ardun;

namespace Halvo;

/// <summary>What is heard in an adventure.</summary>
public sealed class StoryAdvSoundManager
{
    const string MessageSe = "se_dialogue_short";

    /// <summary>The script has said what is heard, be it silence.</summary>
    public bool hasChosenBgm { get; private set; }

    static SoundManager? Player => BaseScene.instance?.soundManager;

    public Operation Load(string name) => Player?.Prefetch(name) ?? Operation.Completed;

    public void PlayBgm(string name)
    {
        hasChosenBgm = true;
        Player?.PlayBgm(name);
    }

    public void StopBgm()
    {
        hasChosenBgm = true;
        Player?.StopBgm();
    }

    public void PlaySe(string name) => Player?.PlaySe(name);

    public void PlayVoice(string name)
    {
        Player?.StopAllVoice();
        Player?.PlayVoice(name);
    }

    /// <summary>In seconds; 0 for what is not there.</summary>
    public float GetClipLength(string name) => Player?.GetClipLength(name) ?? 0;

    public void StopAll() => Player?.StopAll();

    public void PlayMessageSe() => Player?.PlaySe(MessageSe, loop: true);

    public void StopMessageSe() => Player?.StopSe(MessageSe, 0.05f);
}
