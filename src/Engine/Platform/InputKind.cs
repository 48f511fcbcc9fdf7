namespace Engine;

/// <summary>What a raw record from the platform tells.</summary>
public enum InputKind : byte
{
    PointerDown,
    PointerMove,
    PointerUp,
    /// <summary>The system took the finger away: nothing was tapped.</summary>
    PointerLost,
    Wheel,
    KeyDown,
    KeyUp,
    /// <summary>Finished text, typed or from an input method.</summary>
    Text,
    /// <summary>Text that an input method still works on; empty when it has ended.</summary>
    Composition,
    /// <summary>Another window has the keys now.</summary>
    FocusLost,
}
