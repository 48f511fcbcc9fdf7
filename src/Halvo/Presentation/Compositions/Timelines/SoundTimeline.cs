/*
 * Plays sounds as a clock passes their frames, and can load them beforehand. Execute walks the
 * triggers of one step, while Prefetch stores the chosen kinds and asks the sound manager for
 * their names. IsPrefetchComplete goes by the same stored kinds, so it answers for the latest
 * Prefetch.
 */
using System.Collections.Generic;

namespace Halvo;

/// <summary>Sounds that start at given frames, played by the sound manager of the root scene.</summary>
public sealed class SoundTimeline(bool loop = false) : EventTimeline<SoundTimeline.Trigger>(loop)
{
    public enum Type { PlayBgm, PlaySe, PlayVoice, Unknown }

    public readonly record struct Trigger(Type type, string name);

    /// <summary>
    /// False until Prefetch is called, so before that no names are listed and loading counts as
    /// complete.
    /// </summary>
    bool bgmPrefetched;
    bool sePrefetched;
    bool voicePrefetched;

    public SoundTimeline Add(int frame, string name, Type type = Type.PlaySe)
    {
        Add(frame, new Trigger(type, name));
        return this;
    }

    public void Execute(float prevFrame, float currentFrame)
    {
        // Without a manager the sounds of this step are skipped, not played later.
        if (SoundManager.Current is not { } sounds) return;
        for (var i = FindFired(prevFrame, currentFrame, -1); i >= 0; i = FindFired(prevFrame, currentFrame, i))
        {
            var trigger = ValueAt(i);
            // An Unknown trigger matches no branch and stays silent.
            if (trigger.type == Type.PlayBgm) sounds.PlayBgm(trigger.name, fadeOutDuration: 0.5f);
            else if (trigger.type == Type.PlaySe) sounds.PlaySe(trigger.name, stopSame: true);
            else if (trigger.type == Type.PlayVoice) sounds.PlayVoice(trigger.name);
        }
    }

    /// <summary>Loads the sounds of the chosen kinds.</summary>
    public void Prefetch(bool bgm = false, bool se = true, bool voice = false)
    {
        (bgmPrefetched, sePrefetched, voicePrefetched) = (bgm, se, voice);
        SoundManager.Current?.Prefetch(EnumeratePrefetchedNames());
    }

    /// <summary>Also true when nobody could play them.</summary>
    public bool IsPrefetchComplete() => SoundManager.Current is not { } sounds || !sounds.IsAnyClipLoading(EnumeratePrefetchedNames());

    /// <summary>
    /// Read lazily, so the kinds are checked while the caller enumerates; a name pinned to two
    /// frames comes twice.
    /// </summary>
    public IEnumerable<string> EnumeratePrefetchedNames()
    {
        foreach (var trigger in EnumerateValues())
            if (trigger.type switch { Type.PlayBgm => bgmPrefetched, Type.PlaySe => sePrefetched, Type.PlayVoice => voicePrefetched, _ => false }) yield return trigger.name;
    }
}
