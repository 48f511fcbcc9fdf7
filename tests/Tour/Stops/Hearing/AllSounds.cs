/*
 * Gathers the built-in sounds and those in the bundle files into one dictionary keyed by name.
 */
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Engine;
using Halvo.Desktop;

namespace Tour.Stops.Hearing;

/// <summary>Every sound there is, built in or waiting to be downloaded.</summary>
static class AllSounds
{
    public static IReadOnlyDictionary<string, Sound> Load()
    {
        var sounds = Assets.LoadAll<Sound>("Sound").ToList();
        foreach (var file in Directory.GetFiles(Path.Combine(Folders.Content, "bundles"), "sound__*"))
        {
            var bundle = Bundle.Open(file);
            sounds.AddRange(bundle.LoadAll<Sound>());
            // Lets go of the bundle but keeps its sounds, which the caller still has to decode.
            bundle.Unload(destroyAssets: false);
        }
        // Throws if two sounds share a name.
        return sounds.ToDictionary(sound => sound.Name);
    }
}
