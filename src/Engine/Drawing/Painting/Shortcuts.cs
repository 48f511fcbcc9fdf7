using System;

namespace Engine;

/// <summary>What the device may leave out for a batch without changing a pixel. Each piece can only take some away.</summary>
[Flags]
enum Shortcuts
{
    None = 0,

    /// <summary>Nothing is shown so small that a smaller size of the picture is wanted.</summary>
    FullSize = 1,

    /// <summary>Every pixel of the picture lies on one of the target: nothing to mix.</summary>
    WholePixels = 2,

    /// <summary>Nothing shines through.</summary>
    Opaque = 4,

    All = FullSize | WholePixels | Opaque,
}
