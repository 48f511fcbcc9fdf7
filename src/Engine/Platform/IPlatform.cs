using System;

namespace Engine;

/// <summary>The window and what belongs to it, or a stand-in without any.</summary>
public interface IPlatform : IDisposable
{
    string Clipboard { get; set; }

    /// <summary>Typed text and compositions arrive from now on; the input method shows its window at the area, in screen pixels.</summary>
    void StartTextInput(Area caret);

    void StopTextInput();

    /// <summary>Hands over what has happened since the last call.</summary>
    void Pump(EngineHost host);
}
