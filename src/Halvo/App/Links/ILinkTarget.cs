using System;

namespace Halvo;

/// <summary>A screen that links open with a parameter. Its static members build it, beside the parameter itself.</summary>
public interface ILinkTarget
{
    /// <summary>Another screen that must be seen first, and opens instead.</summary>
    static virtual Type? ComesAfter => null;

    /// <summary>
    /// The parameter for the text of a link; <paramref name="from"/> is that of the present screen. A <see cref="HalvoSceneChangeException"/>
    /// tells the player why there is none, an <see cref="OperationCanceledException"/> ends the matter silently.
    /// </summary>
    static abstract object? ReadLink(string? text, object? from);
}
