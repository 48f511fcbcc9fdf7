using System;

namespace Engine;

/// <summary>What a movement in time tells and leaves out.</summary>
[Flags]
internal enum TweenRun
{
    Normal = 0,

    /// <summary>A moment within a longer step: only what ends there reports its values.</summary>
    Between = 1,

    /// <summary>Values only; of all handlers nothing but the one for the end.</summary>
    Mute = 2,

    /// <summary>Callbacks in the timeline are passed over.</summary>
    NoCalls = 4,

    /// <summary>On the way to the end at once: what never ends is left for last.</summary>
    ToEnd = 8,

    /// <summary>Nothing but values, also where something ends.</summary>
    Silent = 16 | Between | Mute | NoCalls,

    /// <summary>Time runs back: nothing begins, completes or is called.</summary>
    Backwards = 32,
}
