using System.Collections.Generic;
using Ardun;

namespace Halvo;

public sealed class SoundManager
{
    public Operation LoadManually(IEnumerable<string> names) => Operation.Completed;

    public void UnloadManually(IEnumerable<string> names) { }

    public void UnloadUnused(bool alsoPlaying) { }

    public void StopAll(bool immediate) { }

    public void PlayBgm(string name, float volume = 1, bool loop = true, float fadeOutDuration = 0, float fadeInDuration = 0, float overlapDuration = 0, bool ignoreSame = true) { }

    public int PlaySe(string name, float volume = 1, bool loop = false, bool stopSame = false, float pitch = 1, float delay = 0) => -1;

    public int PlayVoice(string name, int speakerId = 0, float volume = 1, float delay = 0) => -1;

    public void Prefetch(IEnumerable<string> names) { }

    public bool IsAnyClipLoading(IEnumerable<string> names) => false;
}
