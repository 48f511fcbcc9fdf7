using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Engine;

namespace Halvo;

/// <summary>Sounds that the code names by an enumeration, and how many screens want all of them to be ready.</summary>
sealed class SoundGroup<T> where T : struct, Enum
{
    readonly string fault;
    readonly SortedDictionary<T, string> names;
    int users;

    public SoundGroup(string fault, params (T Value, string Name)[] sounds)
    {
        this.fault = fault;
        names = new(sounds.ToDictionary(sound => sound.Value, sound => sound.Name));
        EngineHost.Reset += () => users = 0;
    }

    public bool IsLoaded => users > 0;

    /// <summary>The value 0 is no sound.</summary>
    public string this[T value] => names.TryGetValue(value, out var name) ? name
        : EqualityComparer<T>.Default.Equals(value, default) ? ""
        : throw new ArgumentException(fault + value.ToString("D"));

    public Operation Load()
    {
        if (++users != 1 || SoundManager.Current is not { } manager) return Operation.Completed;
        return manager.LoadManually(names.Values);
    }

    public void Unload()
    {
        if (--users == 0) SoundManager.Current?.UnloadManually(names.Values);
    }
}
