using System.Collections.Generic;

namespace Engine;

/// <summary>What plays clips on its object.</summary>
public abstract class ClipComponent : Component
{
    static readonly List<ClipComponent?> all = [];

    /// <summary>Follows the true time, not the game's.</summary>
    [Layout] public bool Unscaled { get; set; }

    /// <summary>Another number whenever something else begins or all stops.</summary>
    internal int Run { get; private protected set; }

    internal static void Reset() => all.Clear();

    /// <summary>Those that come during the phase wait for the next frame.</summary>
    internal static void StepAll()
    {
        all.RemoveAll(static item => item == null);
        var count = all.Count;
        for (var i = 0; i < count; i++)
            if (all[i] is { } player) player.Advance(player.Unscaled ? Time.UnscaledDelta : Time.Delta);
    }

    internal abstract void Advance(float seconds);

    /// <summary>Calls the method on all components of the object that have it.</summary>
    internal void Raise(ClipEvent told)
    {
        for (var i = 0; i < Object.Components.Count; i++) Messages.Call(Object.Components[i], told.Method, told.Argument);
    }

    protected override void OnEnable() => all.Add(this);

    protected override void OnDisable()
    {
        var index = all.IndexOf(this);
        if (index >= 0) all[index] = null;
    }
}
