using System.Collections.Generic;
using Ardun;

namespace Halvo;

public sealed class SoundManager
{
    public Operation LoadManually(IEnumerable<string> names) => Operation.Completed;

    public void UnloadManually(IEnumerable<string> names) { }

    public void UnloadUnused(bool alsoPlaying) { }

    public void StopAll(bool immediate) { }
}
