using System.Collections.Generic;
using Engine;

namespace Halvo;

public sealed partial class BaseScene
{
    /// <summary>The names of all effects that should have been heard.</summary>
    public static List<string> PlayedEffects { get; } = [];

    public static int PlaySe(string name, float volume = 1, bool loop = false, bool stopSame = true, float pitch = 1, float delay = 0)
    {
        if (PlayedEffects.Count == 0) EngineHost.Reset += PlayedEffects.Clear;
        if (name != "") PlayedEffects.Add(name);
        return int.MinValue;
    }

    public static void StopAllVoices() { }
}
